import { Screen } from "@/shell/Screen";

export const ShopOrdersScreen = () => <Screen>{null}</Screen>;
