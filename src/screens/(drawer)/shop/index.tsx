export { ShopScreen as default } from "@/features/dojo/shop/ShopScreen";
