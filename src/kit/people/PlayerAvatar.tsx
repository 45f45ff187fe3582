import { fullImageUrl } from "@/api/images";
import { Avatar, type AvatarProps } from "@/ui/Avatar";
import { SystemAvatar } from "./SystemAvatar";
import { isSystemUsername } from "./systemAccount";

type PlayerAvatarProps = AvatarProps & { username?: string | null };

/** The picture of whoever did something, which may be the app's own account. */
export function PlayerAvatar({ username, ...avatar }: PlayerAvatarProps) {
  const hasPicture = fullImageUrl(avatar.image);
  return isSystemUsername(username) && !hasPicture ? (
    <SystemAvatar size={avatar.size} />
  ) : (
    <Avatar {...avatar} />
  );
}
