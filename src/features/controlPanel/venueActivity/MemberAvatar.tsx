import { Avatar } from "@/ui/Avatar";

type MemberAvatarProps = { image: string | null | undefined; size: number };

/** The app's own account stays an empty disc here; whoever chose no picture has the little walker. */
export const MemberAvatar = ({ image, size }: MemberAvatarProps) => (
  <Avatar image={image} size={size} letterOf={image ? "" : undefined} />
);
