export { EditProfileScreen as default } from "@/features/profileEditor/EditProfileScreen";
