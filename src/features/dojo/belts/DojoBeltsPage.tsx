import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const DojoBeltsPage = () => <DojoScreen section={links.belts()}>{null}</DojoScreen>;
