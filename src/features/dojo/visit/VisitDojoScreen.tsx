import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const VisitDojoScreen = () => <DojoScreen section={links.visit()}>{null}</DojoScreen>;
