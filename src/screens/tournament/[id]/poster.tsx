export { TournamentPosterScreen as default } from "@/features/tournaments/poster/TournamentPosterScreen";
