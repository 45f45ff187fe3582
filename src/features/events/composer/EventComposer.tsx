import { Screen } from "@/shell/Screen";

export const EventComposer = () => <Screen>{null}</Screen>;
