import { PAYMENTS_ENABLED } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openOnWebsite } from "@/shell/website";

/** Where people become members, who alone can book. */
export const openMembership = () =>
  PAYMENTS_ENABLED ? openPath(links.membership()) : void openOnWebsite("membership");
