import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const BookingsScreen = () => <DojoScreen section={links.bookings()}>{null}</DojoScreen>;
