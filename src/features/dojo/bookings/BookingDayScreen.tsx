import { links } from "@/shell/links";
import { DojoScreen } from "../section/DojoScreen";

export const BookingDayScreen = () => <DojoScreen section={links.bookings()}>{null}</DojoScreen>;
