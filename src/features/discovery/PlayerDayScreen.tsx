import { Screen } from "@/shell/Screen";

export const PlayerDayScreen = () => <Screen>{null}</Screen>;
