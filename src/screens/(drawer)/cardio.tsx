export { CardioScreen as default } from "@/features/cardio/CardioScreen";
