export { ActivityScreen as default } from "@/features/feed/activity/ActivityScreen";
