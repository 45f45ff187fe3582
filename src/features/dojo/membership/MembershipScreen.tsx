import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const MembershipScreen = () => <DojoScreen section={links.membership()}>{null}</DojoScreen>;
