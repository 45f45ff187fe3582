export { FridgeScreen as default } from "@/features/dojo/fridge/FridgeScreen";
