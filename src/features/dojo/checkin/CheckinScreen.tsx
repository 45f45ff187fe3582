import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const CheckinScreen = () => <DojoScreen section={links.checkIn()}>{null}</DojoScreen>;
