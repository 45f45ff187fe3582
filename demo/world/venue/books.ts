/*
 * Keeps the roster and the hand-written entries, and works out a month's accounts from them and
 * the receipts. Entries and receipts are first turned into rows of one shape; the ledger, the
 * totals, the history, the breakdown and what each member has paid are then all read from those
 * rows. No figure is stored, so a changed entry shows the next time a month is asked for. Days and
 * months are padded text keys throughout, and are compared and cut as text.
 */
import type { LedgerEntryInput } from "@/api/groups/admin/accounting";
import type { AccountingMember, AccountingMonth, LedgerEntry } from "@/api/records/accounting";
import { sum } from "@/lib/numbers";
import { writtenMonth } from "@/lib/time/dates";
import { addDays } from "@/lib/time/days";
import { shiftMonth } from "@/lib/time/months";
import { ukTodayKey } from "@/lib/time/venueClock";
import { createIds, idBeside, withId } from "../ids.ts";
import { kept } from "../kept.ts";
import type { World } from "../world.ts";
import { accessOf } from "./access.ts";
import { blankEntry, entriesUntil } from "./bookkeeping.ts";
import { type Receipt, receiptsOf } from "./receipts.ts";
import { type RosterMember, rosterAtStart } from "./roster.ts";

/** What the staff have written down by hand. */
type ManualEntry = LedgerEntryInput & {
  id: number;
  created_by: string;
  updated_by?: string;
  /** It counts no more, but is kept. */
  isVoid?: boolean;
};

/**
 * Requires the three fields that the sums, the groups and the order by day rest on.
 */
type Row = LedgerEntry & { amount_pence: number; occurred_on: string; category: string };

const choices = (labels: Record<string, string>) =>
  Object.entries(labels).map(([key, label]) => ({ key, label }));

/**
 * Sent along with each month, and also where labelOf looks up its names. The order of the keys
 * here is the order of the choices.
 */
export const options = {
  income_categories: choices({
    membership: "Memberships",
    day_pass: "Day passes",
    fridge: "Fridge",
    shop: "Player cards",
    hire: "Private hire",
    events: "Events and coaching",
    other_income: "Other income",
    owner_funding: "Money from an owner",
  }),
  expense_categories: choices({
    rent: "Rent",
    energy: "Electricity",
    cabinet_parts: "Cabinet parts and repairs",
    equipment: "Equipment",
    stock: "Drinks and snacks",
    cleaning: "Cleaning",
    internet: "Internet and phone",
    insurance: "Insurance and licences",
    marketing: "Posters and adverts",
    other_expense: "Other costs",
    owner_withdrawal: "Money back to an owner",
  }),
  payment_methods: choices({
    card: "Card",
    bank_transfer: "Bank transfer",
    website_card: "Card on the website",
    direct_debit: "Direct debit",
    cash: "Cash",
  }),
  funding_accounts: choices({
    dojo_account: "Dojo account",
    cash: "Cash box",
    owner_personal: "An owner’s own money",
  }),
  reimbursement_statuses: choices({
    not_applicable: "Not applicable",
    owed: "Owed to the owner",
    reimbursed: "Paid back",
    not_required: "A gift to the dojo",
  }),
} satisfies AccountingMonth["options"];

/**
 * A category that neither list knows is shown by its bare key.
 */
const labelOf = (category: string) =>
  [...options.income_categories, ...options.expense_categories].find(({ key }) => key === category)
    ?.label ?? category;

/** Money between the dojo and its owners is neither a taking nor a cost. */
const directions: Record<string, string> = {
  owner_funding: "funding",
  owner_withdrawal: "transfer",
};

/**
 * The category wins over what was entered: "owner_funding" stored as income becomes "funding", and
 * so stays out of the takings.
 */
const directionOf = ({ category, direction }: LedgerEntryInput) =>
  directions[category] ?? direction;

/**
 * Goes by the derived direction, so a withdrawal is no cost even if it names an owner's own money.
 */
export const isOwnersCost = (entry: LedgerEntryInput) =>
  directionOf(entry) === "expense" && entry.funding_account === "owner_personal";

/** The roster, and what was written down by hand. */
export const booksOf = kept((world) => {
  const nextMember = createIds("roster member");
  const nextEntry = createIds("ledger entry");
  // The history ends on the day the world starts, whereas payment states further down follow the
  // present clock.
  const today = ukTodayKey(world.start);
  const members: RosterMember[] = [];
  const paid: LedgerEntryInput[] = [];
  for (const { member, months } of rosterAtStart(world)) {
    // Taken before the payments are made, because each of them points to its member by this id.
    const id = nextMember();
    members.push({ id, ...member });
    for (const period_month of months) {
      const isCash = member.payment_method === "other";
      // Halves the latest of the listed months for one member. Where a fee is expected, that makes
      // statusOf answer "partial": 2,000 pence of 4,000, say.
      const isHalf = member.display_name.startsWith("Gwendolyn") && period_month === months.at(-1);
      // Without an expected amount, 4,000 pence stand in. A due day of 5 is paid on the 5th; one
      // of 28 is paid 33 days after the first, so March's fee comes on 3 April. The period stays
      // March, and rosterIn counts it there.
      paid.push({
        ...blankEntry,
        direction: "income",
        category: "membership",
        amount_pence: (member.expected_amount_pence || 4_000) / (isHalf ? 2 : 1),
        // Who is due at the end of a month pays in the next one.
        occurred_on: addDays(`${period_month}-01`, member.due_day + (member.due_day > 20 ? 5 : -1)),
        period_month,
        payment_method: isCash ? "cash" : "bank_transfer",
        funding_account: isCash ? "cash" : "dojo_account",
        member_id: id,
        counterparty: member.display_name,
        description: `${writtenMonth(period_month)} membership`,
      });
    }
  }
  // Payments that would fall after today are dropped. Sorting comes before numbering, so ids rise
  // with the date, and rowsOf relies on this oldest-first order when it reverses the list.
  // Positions 0, 3, 6 and so on are the front desk's, and each eleventh from 0 has been edited.
  const entries: ManualEntry[] = [...paid, ...entriesUntil(today)]
    .filter(({ occurred_on }) => occurred_on <= today)
    .sort((a, b) => a.occurred_on.localeCompare(b.occurred_on))
    .map((entry, at) => ({
      id: nextEntry(),
      created_by: at % 3 ? "bellhop" : "frontdesk",
      updated_by: at % 11 ? undefined : "admin",
      ...entry,
    }));
  // The id counters are handed out too, so that whatever is added later goes on in the same
  // numbering.
  return {
    members,
    entries,
    nextMember,
    nextEntry,
    /** There is nothing before this month. */
    first: shiftMonth(today.slice(0, 7), -12),
  };
});

/**
 * The base for rows nobody typed in: receipts and repayments. Being read-only is also how the
 * totals tell online takings from manual ones.
 */
const automatic = {
  read_only: true,
  period_month: "",
  payment_method: "website_card",
  funding_account: "dojo_account",
  member_id: null,
  member_name: null,
  note: null,
  external_reference: null,
  paid_by_name: null,
  reimbursement_status: "not_applicable",
  reimbursed_on: null,
  created_by_name: null,
  updated_by_name: null,
};

function receiptRow(receipt: Receipt, members: readonly RosterMember[]): Row {
  const { id, payer, source, category, title, reference, pence, at } = receipt;
  // Only a membership is tied to the roster, through the payer's account. If nobody on the roster
  // has that account, the money still counts as takings but towards no member's fee.
  const member =
    category === "membership" ? members.find(({ user_id }) => user_id === payer.id) : undefined;
  return {
    ...automatic,
    id: `${source}-${id}`,
    source_id: id,
    source,
    direction: "income",
    category,
    category_label: labelOf(category),
    amount_pence: pence,
    occurred_on: ukTodayKey(at),
    member_id: member?.id ?? null,
    member_name: member?.display_name ?? null,
    counterparty: payer.username,
    description: title,
    external_reference: reference ?? null,
  };
}

/**
 * Gives no row for a void entry, one for an ordinary entry, and two once an owner has been paid
 * back.
 */
function manualRows(entry: ManualEntry, members: readonly RosterMember[]): Row[] {
  const { id, created_by, updated_by, isVoid, direction, ...facts } = entry;
  if (isVoid) return [];
  // Keeps the direction as entered beside the derived one. Empty text, which blankEntry uses for
  // "nothing", becomes null.
  const row = {
    ...facts,
    id: `manual-${id}`,
    source_id: id,
    source: "manual",
    read_only: false,
    direction: directionOf(entry),
    stored_direction: direction,
    category_label: labelOf(facts.category),
    member_name: withId(members, facts.member_id)?.display_name ?? null,
    counterparty: facts.counterparty || null,
    note: facts.note || null,
    external_reference: facts.external_reference || null,
    paid_by_name: facts.paid_by_name || null,
    reimbursed_on: facts.reimbursed_on || null,
    created_by_name: created_by,
    updated_by_name: updated_by ?? null,
  };
  if (!facts.reimbursed_on) return [row];
  const paidBack = idBeside(id, "reimbursement");
  // The repayment is a transfer, not a second cost. An owner's bill of 6,285 pence counts once as
  // an expense, on the day of purchase, and leaves the dojo's cash only with this row.
  return [
    row,
    {
      ...automatic,
      id: `reimbursement-${paidBack}`,
      source_id: paidBack,
      source: "reimbursement",
      direction: "transfer",
      category: "reimbursement",
      category_label: "Reimbursement",
      amount_pence: facts.amount_pence,
      occurred_on: facts.reimbursed_on,
      payment_method: "bank_transfer",
      counterparty: facts.paid_by_name || null,
      description: `Paid back: ${facts.description}`,
    },
  ];
}

/** Every movement of money, the latest first. */
export function rowsOf(world: World): Row[] {
  const { entries, members } = booksOf(world);
  // The final sort compares days alone and leaves equal ones as they were. Both lists are
  // therefore put latest first beforehand; within a day, manual rows precede receipts.
  return [
    ...entries.toReversed().flatMap((entry) => manualRows(entry, members)),
    ...receiptsOf(world)
      .sort((a, b) => b.at - a.at)
      .map((receipt) => receiptRow(receipt, members)),
  ].sort((a, b) => b.occurred_on.localeCompare(a.occurred_on));
}

function totals(rows: readonly Row[]) {
  const total = (isMeant: (row: Row) => unknown) =>
    sum(rows.filter(isMeant).map(({ amount_pence }) => amount_pence));
  const isIncome = ({ direction }: Row) => direction === "income";
  const isCost = ({ direction }: Row) => direction === "expense";
  const isOwners = (row: Row) => isCost(row) && row.funding_account === "owner_personal";
  const takings_pence = total(isIncome);
  const expenses_pence = total(isCost);
  // Cash is not the result. With takings of 10,000, funding of 50,000 and costs of 8,000, of which
  // an owner paid 3,000, the result is 2,000, but the cash moves by 60,000 less 5,000, so 55,000.
  const moneyIn = total((row) => isIncome(row) || row.direction === "funding");
  const moneyOut = total((row) => row.direction === "transfer" || (isCost(row) && !isOwners(row)));
  return {
    takings_pence,
    online_takings_pence: total((row) => isIncome(row) && row.read_only),
    manual_takings_pence: total((row) => isIncome(row) && !row.read_only),
    expenses_pence,
    operating_result_pence: takings_pence - expenses_pence,
    dojo_cash_movement_pence: moneyIn - moneyOut,
    owner_funded_pence: total(isOwners),
  };
}

/** The categories of one direction, the largest first. */
function breakdown(rows: readonly Row[], direction: string) {
  // Called for income and expenses only, so funding, withdrawals and repayments appear in neither
  // list.
  const meant = rows.filter((row) => row.direction === direction);
  return [...new Set(meant.map(({ category }) => category))]
    .map((key) => {
      const amounts = meant.filter(({ category }) => category === key);
      return {
        key,
        label: labelOf(key),
        amount_pence: sum(amounts.map(({ amount_pence }) => amount_pence)),
        count: amounts.length,
      };
    })
    .sort((a, b) => b.amount_pence - a.amount_pence);
}

function statusOf(member: RosterMember, month: string, actual: number) {
  const { expected_amount_pence: expected, active, started_on, ended_on, due_day } = member;
  // Money received is looked at first, so a payment shows even for somebody who has left or was
  // not expected to pay.
  if (actual) {
    if (!expected) return "received";
    return actual < expected ? "partial" : "paid";
  }
  const isOver = ended_on && ended_on < `${month}-01`;
  // Whoever leaves during the month is still expected to pay for it; only an end before its first
  // day releases them. An empty start counts as long begun.
  if (!active || isOver || started_on.slice(0, 7) > month) return "not_expected";
  if (!expected) return "unconfigured";
  // Without the padding, "2025-03-5" would sort after "2025-03-10".
  const due = `${month}-${String(due_day).padStart(2, "0")}`;
  const today = ukTodayKey();
  if (today < due) return "upcoming";
  // A fee due on the 5th is "due" from the 5th to the 11th and "overdue" from the 12th.
  return today < addDays(due, 7) ? "due" : "overdue";
}

function rosterIn(world: World, month: string, rows: readonly Row[]): AccountingMember[] {
  return booksOf(world).members.map((member) => {
    const account = world.account(member.user_id);
    const subscription = account && accessOf(world).of(account).subscription;
    // Judged by today, whichever month is shown. The last day itself still counts as active.
    const isOver = subscription?.status === "active" && subscription.until < ukTodayKey();
    // Needs the rows of all months, not just the ledger of this one: March's fee paid in April
    // belongs to March. Receipts carry no period and count for the month in which they were paid.
    const actual = sum(
      rows
        .filter(
          ({ category, member_id, period_month, occurred_on }) =>
            category === "membership" &&
            member_id === member.id &&
            (period_month || occurred_on.slice(0, 7)) === month,
        )
        .map(({ amount_pence }) => amount_pence),
    );
    return {
      ...member,
      user_id: account?.id ?? null,
      username: account?.username ?? null,
      avatar: account?.avatar ?? null,
      actual_amount_pence: actual,
      started_on: member.started_on || null,
      ended_on: member.ended_on || null,
      note: member.note || null,
      payment_status: statusOf(member, month, actual),
      subscription_status: isOver ? "expired" : (subscription?.status ?? null),
    };
  });
}

const isIn = (month: string) => (row: Row) => row.occurred_on.startsWith(month);

/** A month of the books. All its figures follow from the rows. */
export function monthOf(world: World, key: string): AccountingMonth {
  const rows = rowsOf(world);
  const ledger = rows.filter(isIn(key));
  // The day before the next month's first is the last of this one, whatever its length. The same
  // first day bounds the sum still owed, which takes in older months but nothing later.
  const next = shiftMonth(key, 1);
  return {
    month: {
      key,
      from: `${key}-01`,
      to: addDays(`${next}-01`, -1),
      previous: shiftMonth(key, -1),
      next,
    },
    summary: {
      ...totals(ledger),
      // An owner waits on, whatever the month.
      reimbursement_owed_pence: sum(
        rows
          .filter((row) => row.occurred_on < `${next}-01` && row.reimbursement_status === "owed")
          .map(({ amount_pence }) => amount_pence),
      ),
    },
    history: Array.from({ length: 12 }, (_, at) => shiftMonth(key, at - 11))
      .filter((month) => month >= booksOf(world).first)
      .map((month) => {
        // The same sums as in the summary, so the last month of the history agrees with it. For
        // March 2025 the twelve run from April 2024, less those before the books begin.
        const { takings_pence, expenses_pence, operating_result_pence } = totals(
          rows.filter(isIn(month)),
        );
        return { month, takings_pence, expenses_pence, operating_result_pence };
      }),
    breakdown: { income: breakdown(ledger, "income"), expenses: breakdown(ledger, "expense") },
    ledger,
    members: rosterIn(world, key, rows),
    options,
  };
}
