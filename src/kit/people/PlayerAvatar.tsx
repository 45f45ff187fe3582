import { fullImageUrl } from "@/api/images";
import { Avatar } from "@/ui/Avatar";
import { SystemAvatar } from "./SystemAvatar";
import { isSystemUsername } from "./systemAccount";

type PlayerAvatarProps = { username?: string | null; image?: string | null; size: number };

/** The picture of whoever did something, which may be the app's own account. */
export function PlayerAvatar({ username, image, size }: PlayerAvatarProps) {
  const hasPicture = fullImageUrl(image);
  return isSystemUsername(username) && !hasPicture ? (
    <SystemAvatar size={size} />
  ) : (
    <Avatar image={image} size={size} />
  );
}
