export { ClearDetailScreen as default } from "@/features/posts/ScoreItemScreens";
