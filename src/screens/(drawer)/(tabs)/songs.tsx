export { SongsScreen as default } from "@/features/songs/SongsScreen";
