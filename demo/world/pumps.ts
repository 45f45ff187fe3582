/*
 * Switches a user's pump on a thing: `delete` returns false if there was none, and only then is
 * one added and the owner notified.
 */
import type { Account } from "./accounts.ts";
import { type Pumped, pumped } from "./deeds.ts";
import { notify } from "./notify.ts";
import type { World } from "./world.ts";

export function togglePump(
  world: World,
  thing: Pumped & { pumps: Map<Account, number> },
  user: Account,
) {
  const { pumps, owner } = thing;
  if (!pumps.delete(user)) {
    pumps.set(user, Date.now());
    notify(world, owner, pumped(thing, user));
  }
  return { pumped: pumps.has(user), pump_count: pumps.size };
}
