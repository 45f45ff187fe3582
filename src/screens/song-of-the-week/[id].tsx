export { SongOfWeekDetailScreen as default } from "@/features/home/songOfWeek/SongOfWeekDetailScreen";
