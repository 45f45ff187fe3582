export { ClearDetailScreen as default } from "@/features/feed/post/ScoreItemScreens";
