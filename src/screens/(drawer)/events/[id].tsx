export { EventDetailScreen as default } from "@/features/events/page/EventDetailScreen";
