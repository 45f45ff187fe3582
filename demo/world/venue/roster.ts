import type { AccountingMemberInput } from "@/api/groups/admin/accounting";
import { shiftMonth } from "@/lib/time/months";
import { ukTodayKey } from "@/lib/time/venueClock";
import type { World } from "../world.ts";
import { ledgerOf } from "./ledger.ts";

/** Somebody on the venue's own list. What the staff left out is an empty text. */
export type RosterMember = AccountingMemberInput & { id: number };

type Paid = readonly [firstMonthsAgo: number, lastMonthsAgo: number];

/** Who pays past the website, and for which months they have. Some have no account. */
const others: readonly (readonly [
  name: string,
  pence: number,
  due_day: number,
  paid?: Paid,
  more?: Partial<AccountingMemberInput>,
])[] = [
  ["holly_golightfoot", 11_000, 1, [12, 0]],
  ["okonkwo", 11_000, 15, [1, 0], { note: "Moved here from the website." }],
  ["mossy", 6_000, 28, [3, 1], { note: "Mornings only. Pays when the wages are in." }],
  ["nine_lives", 11_000, 28],
  ["lemonade", 11_000, 10, [7, 6], { active: false }],
  ["Nettie Sandlock", 11_000, 5, [12, 9], { active: false, note: "Moved to the coast." }],
  ["Gwendolyn Ashdown-Featherstonehaugh", 11_000, 1, [12, 0]],
  [
    "Old Tom, Tuesdays",
    8_000,
    3,
    [12, 0],
    { payment_method: "other", note: "Cash in an envelope." },
  ],
  ["Priya N.", 0, 12, [4, 1], { payment_method: "other" }],
];

/** Who pays on the website, and what is expected of them. */
const online = {
  mina: 11_500,
  "theo.pads": 11_000,
  cobalt: 11_000,
  mirae: 11_000,
  stompbox: 12_500,
};

/** The list as it was at the start, and the months for which its members had paid by then. */
export function rosterAtStart(world: World) {
  const month = ukTodayKey(world.start).slice(0, 7);
  const member = (
    display_name: string,
    expected_amount_pence: number,
    due_day: number,
    more: Partial<AccountingMemberInput> = {},
  ): AccountingMemberInput => ({
    user_id: world.byName(display_name)?.id ?? null,
    display_name,
    payment_method: "bank_transfer",
    expected_amount_pence,
    due_day,
    active: true,
    started_on: "",
    ended_on: "",
    note: "",
    ...more,
  });
  return [
    ...others.map(([name, pence, due_day, paid, more]) => {
      // Whoever has never paid joined last month.
      const [first, last] = paid ?? [1, 2];
      const months = Array.from({ length: first - last + 1 }, (_, at) =>
        shiftMonth(month, at - first),
      );
      const dates = {
        started_on: first < 12 ? `${shiftMonth(month, -first)}-01` : "",
        ended_on: more?.active === false ? `${months.at(-1)}-28` : "",
      };
      return { member: member(name, pence, due_day, { ...dates, ...more }), months };
    }),
    ...Object.entries(online).map(([name, pence]) => {
      const payer = world.byName(name);
      const terms = ledgerOf(world)
        .all.filter((entry) => entry.payer === payer && entry.type === "subscription")
        .map(({ at }) => ukTodayKey(at))
        .sort();
      const due_day = Math.min(28, Number(terms.at(-1)?.slice(8)));
      const more = { payment_method: "website", started_on: terms[0] };
      return { member: member(name, pence, due_day, more), months: [] };
    }),
  ];
}
