export { LiveScreen as default } from "@/features/live/directory/LiveScreen";
