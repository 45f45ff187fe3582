export { ShoesScreen as default } from "@/features/shoes/ShoesScreen";
