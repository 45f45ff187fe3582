import { Screen } from "@/shell/Screen";

export const ExploreScreen = () => <Screen>{null}</Screen>;
