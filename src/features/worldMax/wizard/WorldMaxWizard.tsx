import { Screen } from "@/shell/Screen";

export const WorldMaxWizard = () => <Screen>{null}</Screen>;
