export { WorldMaxVenueScreen as default } from "@/features/worldMax/venue/WorldMaxVenueScreen";
