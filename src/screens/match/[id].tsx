export { MatchScreen as default } from "@/features/tournaments/match/MatchScreen";
