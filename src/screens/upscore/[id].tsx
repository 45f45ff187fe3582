export { UpscoreDetailScreen as default } from "@/features/feed/post/ScoreItemScreens";
