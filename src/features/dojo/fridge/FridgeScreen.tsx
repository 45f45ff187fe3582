import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const FridgeScreen = () => <DojoScreen section={links.fridge()}>{null}</DojoScreen>;
