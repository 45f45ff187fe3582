import { Screen } from "@/shell/Screen";

export const WorldMaxScreen = () => <Screen>{null}</Screen>;
