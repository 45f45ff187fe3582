export { ExploreScreen as default } from "@/features/discovery/ExploreScreen";
