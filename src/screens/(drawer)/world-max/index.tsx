export { WorldMaxScreen as default } from "@/features/worldMax/map/WorldMaxScreen";
