export { TournamentsScreen as default } from "@/features/tournaments/list/TournamentsScreen";
