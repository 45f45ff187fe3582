/*
 * Gives the accounts a time of their last sign-in before the start, from minutes to weeks ago.
 */
import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { day, minute } from "./time.ts";

/** When accounts last signed in. Some never did. */
export const signInsOf = kept(({ accounts, start, byName }) => {
  const random = createRandom("sign-ins");
  const times = new Map<Account, number>();
  for (const account of accounts) {
    const ago = random.pick([3 * minute, 50 * minute, 9 * 60 * minute, 6 * day, 45 * day]);
    // Spreads the times around the picked one: a draw of 0.2 turns 50 minutes into 35.
    times.set(account, start - Math.floor(ago * (0.5 + random.next())));
  }
  times.delete(byName("newcomer") as Account);
  return times;
});
