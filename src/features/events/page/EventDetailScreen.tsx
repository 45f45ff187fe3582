import { Screen } from "@/shell/Screen";

export const EventDetailScreen = () => <Screen>{null}</Screen>;
