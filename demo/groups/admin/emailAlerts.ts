/*
 * Serves the settings for alert mails about payments. For each account the world keeps a set of
 * chosen category keys, and both routes answer with the full settings, built by checking the fixed
 * categories against that set.
 */
import type { EmailAlertSettings } from "@/api/groups/admin/emailAlerts";
import { type Endpoints, refuse, venueAdministrator } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { kept } from "../../world/kept.ts";

const categories = [
  ["membership", "Memberships", "Somebody buys, renews or cancels a membership."],
  ["day_pass", "Day passes", "Somebody buys a day pass."],
  ["shop", "Shop orders", "A card is sold, here or by post."],
  ["fridge", "Fridge tabs", "A member settles their tab."],
  ["refund", "Refunds", "Somebody gets their money back."],
] as const;

/** The categories of which each account is told. */
const alertsOf = kept(() => new Map<Account, Set<string>>());

/** Each administrator chooses for themselves which payments they are written about. */
export const endpoints: Endpoints = (app, world) => {
  const chosenBy = (user: Account) => {
    // Whoever has chosen nothing yet starts with memberships only. The new set is stored at once,
    // because the caller adds to or deletes from it; otherwise a first choice would be lost.
    const chosen = alertsOf(world()).get(user) ?? new Set(["membership"]);
    alertsOf(world()).set(user, chosen);
    return chosen;
  };
  // An account without an address can still choose, but is marked as not deliverable.
  const settingsOf = (user: Account): EmailAlertSettings => ({
    email: user.email ?? "",
    deliverable: !!user.email,
    categories: categories.map(([key, label, description]) => ({
      key,
      label,
      description,
      enabled: chosenBy(user).has(key),
    })),
  });

  app.get("/api/auth/admin/email-alerts", (c) => c.json(settingsOf(venueAdministrator(c))));

  app.put("/api/auth/admin/email-alerts", async (c) => {
    const user = venueAdministrator(c);
    const { category, enabled } = await c.req.json<{ category: string; enabled: boolean }>();
    // Refused before the set is touched, so it only ever takes known keys.
    if (!categories.some(([key]) => key === category)) refuse(400, "There is no such alert");
    if (enabled) chosenBy(user).add(category);
    else chosenBy(user).delete(category);
    return c.json(settingsOf(user));
  });
};
