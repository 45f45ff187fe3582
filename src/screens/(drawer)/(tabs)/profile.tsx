export { OwnProfileScreen as default } from "@/features/profile/ProfileScreen";
