import type { User } from "@/api/records/account";
import { type Account, hiddenFrom } from "./accounts.ts";
import type { Plays } from "./plays.ts";
import { ratingOf, totalRating } from "./rating.ts";
import type { World } from "./world.ts";

/** The player's rating, from their scores. */
export const pumbilityOf = ({ plays }: { plays: Pick<Plays, "bests"> }, { id }: Account) =>
  totalRating([...plays.bests(id).values()].map(ratingOf));

/** The account as its owner sees it. */
export function asUser(account: Account, world: World): User {
  const { password, created_at, blocked, follows, ...user } = account;
  return {
    ...user,
    pumbility: pumbilityOf(world, account),
    blocked_user_ids: hiddenFrom(account, world.accounts),
  };
}
