export { TiersScreen as default } from "@/features/tiers/TiersScreen";
