export { ShopOrdersScreen as default } from "@/features/dojo/shop/ShopOrdersScreen";
