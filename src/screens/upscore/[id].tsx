export { UpscoreDetailScreen as default } from "@/features/posts/ScoreItemScreens";
