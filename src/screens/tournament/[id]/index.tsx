export { TournamentDetailScreen as default } from "@/features/tournaments/page/TournamentDetailScreen";
