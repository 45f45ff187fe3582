/*
 * Makes up the hand-kept side of the ledger for thirteen months, ending on the day it is given.
 * Every month gets the same regular kinds of movement, joined by the single ones filed under its
 * distance from the present month. Each movement is a short tuple laid over one blank entry, so it
 * states only what differs from a card expense on the dojo account. The result runs month by month
 * from the latest back and isn't sorted by date; books.ts does that.
 */
import type { LedgerEntryInput } from "@/api/groups/admin/accounting";
import { addDays } from "@/lib/time/days";
import { shiftMonth } from "@/lib/time/months";
import { createRandom } from "../random.ts";

type Facts = Partial<LedgerEntryInput>;
/**
 * The pence carry no sign: the direction in the facts tells whether money comes in, and without
 * one it goes out.
 */
type Movement = readonly [
  day: number,
  pence: number,
  category: string,
  counterparty: string,
  description: string,
  facts?: Facts,
];

/**
 * Also the base for membership payments in books.ts, so a changed default reaches every entry
 * there and here that doesn't set the field itself.
 */
export const blankEntry: LedgerEntryInput = {
  direction: "expense",
  category: "",
  amount_pence: 0,
  occurred_on: "",
  period_month: "",
  payment_method: "card",
  funding_account: "dojo_account",
  member_id: null,
  counterparty: "",
  description: "",
  note: "",
  external_reference: "",
  paid_by_name: "",
  reimbursement_status: "not_applicable",
  reimbursed_on: "",
};

const cash: Facts = { payment_method: "cash", funding_account: "cash" };
const cashIn: Facts = { ...cash, direction: "income" };
const bank: Facts = { payment_method: "bank_transfer" };
const bankIn: Facts = { ...bank, direction: "income" };
const debit: Facts = { payment_method: "direct_debit" };
/**
 * Sets neither direction nor method, so these stay card expenses. The status "reimbursed" makes
 * entriesUntil fill in a day of repayment.
 */
const byOwner = (paid_by_name: string, reimbursement_status: string): Facts => ({
  funding_account: "owner_personal",
  paid_by_name,
  reimbursement_status,
});

/** What happened once, by how many months ago. */
const events: Record<number, readonly Movement[]> = {
  0: [
    [
      2,
      18_640,
      "cabinet_parts",
      "Hobnail Arcade Spares",
      "Pressure sensors for both pads of Corvane LX 2, with a spare set for the cupboard",
      {
        ...byOwner("Alex Marlow", "owed"),
        external_reference: "HAS-20417",
        note: "The old ones missed every third step on the left.",
      },
    ],
    [4, 50_000, "owner_funding", "Noor Whitlock", "Towards the new amplifier", bankIn],
    [5, 18_000, "hire", "The Pemberwicks", "Birthday party, both cabinets", bankIn],
  ],
  1: [
    [
      9,
      6_285,
      "stock",
      "Tumbledown Wholesale",
      "Party drinks",
      byOwner("Noor Whitlock", "reimbursed"),
    ],
    [16, 24_000, "hire", "Fernside Primary School", "Two afternoons of dance club", bankIn],
  ],
  2: [[11, 32_900, "cabinet_parts", "Hobnail Arcade Spares", "New panels for Corvane LX 1"]],
  3: [[18, 30_000, "owner_withdrawal", "Alex Marlow", "Part of the winter loan", bank]],
  4: [[21, 42_600, "insurance", "Umbrella & Daughters", "Insurance for the year"]],
  5: [
    [
      12,
      9_450,
      "marketing",
      "Inky Thumb Press",
      "Posters",
      byOwner("Noor Whitlock", "not_required"),
    ],
    [13, 21_500, "events", "", "Open evening: entrance and raffle", cashIn],
  ],
  7: [[7, 16_000, "hire", "Bluebell Care Home", "Gentle steps, an afternoon for eight", bankIn]],
  8: [[24, 13_900, "cabinet_parts", "Volt & Nephew", "A new socket behind Corvane LX 2"]],
  9: [[3, 100_000, "owner_funding", "Alex Marlow", "Loan over the winter", bankIn]],
  11: [
    [
      15,
      27_500,
      "equipment",
      "Second Wind Sound",
      "Speakers",
      byOwner("Alex Marlow", "reimbursed"),
    ],
  ],
  12: [[19, 22_000, "hire", "Inky Thumb Press", "Winter party for the printers", bankIn]],
};

/** How much of the highest bill for power each month costs. */
const cold = [1, 0.95, 0.8, 0.6, 0.45, 0.4, 0.4, 0.4, 0.45, 0.6, 0.8, 1];

/** What the staff wrote down by hand in the 13 months until a day, but for the memberships. */
export function entriesUntil(today: string): LedgerEntryInput[] {
  const random = createRandom("bookkeeping");
  const movementsIn = (month: string): Movement[] => {
    // A month key such as "2025-04" gives 4, less 1 is index 3, so 0.6 of 19,500: 11,700 pence
    // before the random part.
    const power = Math.round(19_500 * (cold[Number(month.slice(5)) - 1] ?? 1));
    return [
      [1, 62_000, "rent", "Lantern Yard Estates", "Rent for the unit", bank],
      [3, 3_400, "internet", "Pigeon Broadband", "Internet", debit],
      [6, power + random.int(0, 900), "energy", "Brightwick Energy", "Electricity", debit],
      [8, random.int(3_800, 8_600), "stock", "Tumbledown Wholesale", "For the fridge"],
      [14, 4_500, "cleaning", "Soap & Sparrow", "Cleaning", cash],
      [15, random.int(5, 16) * 1_200, "day_pass", "", "Day guests at the door", cashIn],
    ];
  };
  /** Nothing lies ahead: what is due later this month was paid today. */
  const on = (month: string, day: number) => {
    // Day 14 is the first plus 13 days. Keys are padded and start with the year, so comparing them
    // as text compares the days.
    const date = addDays(`${month}-01`, day - 1);
    return date < today ? date : today;
  };
  return Array.from({ length: 13 }, (_, ago) => ago).flatMap((ago) => {
    const month = shiftMonth(today.slice(0, 7), -ago);
    // The facts are spread after the blank entry so that they win over it. A reimbursed bill was
    // paid back on the 3rd of the following month, or today if that day is still ahead.
    return [...movementsIn(month), ...(events[ago] ?? [])].map(
      ([day, amount_pence, category, counterparty, description, facts]) => ({
        ...blankEntry,
        occurred_on: on(month, day),
        amount_pence,
        category,
        counterparty,
        description,
        ...facts,
        reimbursed_on:
          facts?.reimbursement_status === "reimbursed" ? on(shiftMonth(month, 1), 3) : "",
      }),
    );
  });
}
