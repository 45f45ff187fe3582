import { Screen } from "@/shell/Screen";

export const ShopScreen = () => <Screen>{null}</Screen>;
