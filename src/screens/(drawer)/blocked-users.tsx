export { BlockedUsersScreen as default } from "@/kit/moderation/BlockedUsersScreen";
