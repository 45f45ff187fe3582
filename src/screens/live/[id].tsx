export { LiveSessionScreen as default } from "@/features/live/room/LiveSessionScreen";
