import { Screen } from "@/shell/Screen";

export const WorldMaxEditor = () => <Screen>{null}</Screen>;
