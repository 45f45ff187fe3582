import type { User } from "@/api/records/account";
import { type Account, hiddenFrom } from "./accounts.ts";
import type { Plays } from "./plays.ts";
import { ratingOf, totalRating } from "./rating.ts";
import type { World } from "./world.ts";

/** By a player's best plays: each page names dozens of players with their rating. */
const known = new WeakMap<ReturnType<Plays["bests"]>, number>();

/** The player's rating, from their scores. */
export function pumbilityOf({ plays }: { plays: Pick<Plays, "bests"> }, { id }: Account) {
  const bests = plays.bests(id);
  const rating = known.get(bests) ?? totalRating([...bests.values()].map(ratingOf));
  known.set(bests, rating);
  return rating;
}

/** The account as its owner sees it. */
export function asUser(account: Account, world: World): User {
  const { password, created_at, blocked, follows, ...user } = account;
  return {
    ...user,
    pumbility: pumbilityOf(world, account),
    blocked_user_ids: hiddenFrom(account, world.accounts),
  };
}
