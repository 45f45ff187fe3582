import { Screen } from "@/shell/Screen";

export const WorldMaxVenueScreen = () => <Screen>{null}</Screen>;
