export { PlayerDayScreen as default } from "@/features/discovery/PlayerDayScreen";
