export { LeaderboardsScreen as default } from "@/features/leaderboards/LeaderboardsScreen";
