import { Screen } from "@/shell/Screen";

export const EventsScreen = () => <Screen>{null}</Screen>;
