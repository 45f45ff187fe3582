/*
 * Lists the venue's pages in the order in which the picker shows them, and narrows that list to
 * what one user may see in the present build. The decision on each entry lies with
 * `shouldShowNavItem`.
 */
import type { User } from "@/api/records/account";
import { shouldShowNavItem } from "@/shell/access";
import { links } from "@/shell/links";

/** The venue's pages, as its picker lists them. */
const sections = [
  { value: links.checkIn(), label: "Check In" },
  { value: links.bookings(), label: "Book" },
  { value: links.visit(), label: "Visit" },
  { value: links.belts(), label: "Belts" },
  { value: links.membership(), label: "Membership", access: "payments" },
  { value: links.fridge(), label: "Fridge", access: "dojo-fridge" },
];

export const dojoSections = (user: User | null | undefined, paymentsEnabled: boolean) =>
  sections.filter((section) => shouldShowNavItem(section, user, { paymentsEnabled }));
