import { addDays } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import { createRandom } from "../random.ts";
import { day, hour } from "../time.ts";
import { accessOf, type Member, passName } from "./access.ts";
import { ladderOf } from "./belts.ts";

export type LedgerEntry = {
  id: number;
  payer: Account;
  type: "subscription" | "day_pass" | "admin_grant";
  title: string;
  pence: number;
  status: string;
  at: number;
  /** The day of a pass so old that only this list knows it. */
  passDay?: string;
};

/** Everybody who has paid by the day, again and again. */
const byTheDay = "twelve Saffron juniper_w otterly Indra_S santi Siti.R zed.zed".split(" ");

/** What a month cost: early members keep their price until they lose it, and a whole year earns a lower one. */
function priceOf(
  { tier = "standard", tierLostAt = "", hasStripe }: Member,
  day: string,
  first: string,
) {
  if (tier !== "standard" || day < tierLostAt) return 11_000;
  return hasStripe && day >= addDays(first, 365) ? 11_500 : 12_500;
}

/** What has been paid for access before the start, over 13 months, and what the staff have given away. */
export const ledgerOf = kept((world) => {
  const { start, byName } = world;
  const nextId = createIds("venue ledger");
  const random = createRandom("venue ledger");
  const all: LedgerEntry[] = [];
  const add = (entry: Omit<LedgerEntry, "id">) => all.push({ id: nextId(), ...entry });
  const today = ukTodayKey(start);

  for (const member of accessOf(world).members()) {
    const { account, subscription } = member;
    if (!subscription) continue;
    const first = ladderOf(world, account).member_since ?? subscription.from;
    // What is past due couldn't be renewed on its last day.
    const latest = subscription.status === "past_due" ? subscription.until : subscription.from;
    for (let from = latest; from >= first; from = addDays(from, -30)) {
      if (from < addDays(today, -390)) break;
      add({
        payer: account,
        type: "subscription",
        title: "Corvane membership, Monthly",
        pence: priceOf(member, from, first),
        status: from > subscription.from ? "failed" : "succeeded",
        at: readTime(from) + 9 * hour,
      });
    }
  }
  const sellPass = (sale: Omit<LedgerEntry, "id" | "type" | "pence">) =>
    add({ ...sale, type: "day_pass", pence: sale.title === "Weekend pass" ? 1_600 : 1_200 });
  for (const { account, passes } of accessOf(world).members()) {
    for (const { name, soldAt } of passes) {
      sellPass({ payer: account, title: name, status: "succeeded", at: soldAt });
    }
  }
  while (all.length < 130) {
    const at = start - random.int(1, 390) * day - random.int(0, 600) * 60_000;
    const status = random.chance(0.06) ? "refunded" : "succeeded";
    sellPass({
      payer: byName(random.pick(byTheDay)) as Account,
      title: passName(ukTodayKey(at)),
      status,
      at,
      passDay: status === "succeeded" ? ukTodayKey(at) : undefined,
    });
  }
  return { all, add };
});
