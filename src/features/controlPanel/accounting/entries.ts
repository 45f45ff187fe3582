/*
 * Translates between three shapes of a ledger entry: the record the service sends, the draft made
 * of texts that the form edits, and the input that is sent back. A draft starts empty, as a
 * member's payment or from an existing record; `canRecord` tells whether it is complete, and
 * `inputForEntry` turns it into what is sent. The rest puts a record into words for the list.
 */
import type { LedgerEntryInput } from "@/api/groups/admin/accounting";
import type { AccountingMember, LedgerEntry } from "@/api/records/accounting";
import { writtenMonth } from "@/lib/time/dates";
import { ukTodayKey } from "@/lib/time/venueClock";
import { poundsToPence, typedPounds } from "./money";
import type { Books } from "./queries";

export type Direction = "income" | "expense";

/** An entry as it is typed: texts, of which the unset ones are empty. */
export type EntryDraft = Omit<LedgerEntryInput, "direction" | "amount_pence" | "member_id"> & {
  /** Of the entry that is amended. */
  id?: string;
  /**
   * Narrower than a record's direction: the form knows income and expense only.
   */
  direction: Direction;
  /** In pounds. */
  amount: string;
  /**
   * Empty when no member is chosen; `inputForEntry` turns that into null.
   */
  member_id: string;
  /** What the member had paid for the month when the roster was looked at. */
  paid_before?: number;
};

/** Today in the present month, and otherwise the month's last day. */
export function defaultDate(month: string, lastDay?: string, today = ukTodayKey()) {
  // For "2025-03", a today of "2025-03-14" is taken as it is. On "2025-04-02" the result is the
  // last day, "2025-03-31", or "2025-03-01" if none is given.
  return today.startsWith(month) ? today : lastDay || `${month}-01`;
}

/** What another movement or account leaves behind would be wrong for the next. */
const venuePays = {
  funding_account: "dojo_account",
  reimbursement_status: "not_applicable",
  reimbursed_on: "",
};

export const blankEntry: EntryDraft = {
  ...venuePays,
  direction: "expense",
  category: "",
  amount: "",
  occurred_on: "",
  period_month: "",
  payment_method: "card",
  member_id: "",
  counterparty: "",
  description: "",
  note: "",
  external_reference: "",
  paid_by_name: "",
};

/**
 * Takes the first category the books offer for the direction, or else `other_expense` or
 * `other_income`, so the category is never empty.
 */
export function emptyEntry(books: Books, direction: Direction = "expense"): EntryDraft {
  const { key, to } = books.month;
  return {
    ...blankEntry,
    direction,
    category: books.options[direction][0]?.value ?? `other_${direction}`,
    occurred_on: defaultDate(key, to),
    period_month: key,
    payment_method: direction === "income" ? "bank_transfer" : "card",
  };
}

/** What a choice of the movement sets, also of the one that is already chosen. */
export const movementOf = (books: Books, direction: Direction) => ({
  ...venuePays,
  direction,
  category: books.options[direction][0]?.value ?? "",
});

/** A receipt for the shown month, which is still to be checked and saved. */
export function memberPayment(member: AccountingMember, books: Books): EntryDraft {
  // An expected 6000 pence is filled in as "60.00". Zero or a missing amount leaves the field
  // empty, and `canRecord` then refuses the draft until a sum is typed.
  const { id, display_name = "", payment_method, expected_amount_pence = 0 } = member;
  return {
    ...emptyEntry(books, "income"),
    category: "membership",
    amount: expected_amount_pence > 0 ? typedPounds(expected_amount_pence) : "",
    payment_method: payment_method === "bank_transfer" ? "bank_transfer" : "website_card",
    member_id: String(id),
    paid_before: member.actual_amount_pence,
    counterparty: display_name,
    description: `${writtenMonth(books.month.key)} membership`,
  };
}

export function draftForEntry(entry: LedgerEntry): EntryDraft {
  // `stored_direction` goes first, as the form can hold only two directions. Whatever isn't an
  // expense is opened as income.
  const { occurred_on = "", stored_direction, direction } = entry;
  // The id comes from `source_id`, and null fields become empty texts for the inputs. Without a
  // period, the month is cut from the date: "2025-03-14" gives "2025-03".
  return {
    id: String(entry.source_id),
    direction: (stored_direction || direction) === "expense" ? "expense" : "income",
    category: entry.category ?? "",
    amount: typedPounds(entry.amount_pence),
    occurred_on,
    period_month: entry.period_month || occurred_on.slice(0, 7),
    payment_method: entry.payment_method ?? "",
    funding_account: entry.funding_account ?? "",
    member_id: String(entry.member_id ?? ""),
    counterparty: entry.counterparty ?? "",
    description: entry.description ?? "",
    note: entry.note ?? "",
    external_reference: entry.external_reference ?? "",
    paid_by_name: entry.paid_by_name ?? "",
    reimbursement_status: entry.reimbursement_status ?? "",
    reimbursed_on: entry.reimbursed_on ?? "",
  };
}

export function inputForEntry(draft: EntryDraft): LedgerEntryInput {
  // `id` and `paid_before` are taken out because they serve the app alone; the others that are
  // named here are converted below.
  const { id, amount, member_id, paid_before, period_month, ...rest } = draft;
  // Month and member belong to memberships only. If the category was changed after they were
  // chosen, they are still in the draft and have to be dropped here.
  const isMembership = draft.category === "membership";
  return {
    ...rest,
    amount_pence: poundsToPence(amount),
    period_month: isMembership ? period_month : "",
    member_id: (isMembership && member_id) || null,
  };
}

/**
 * Both conditions are needed: an account left over from an expense doesn't make an income
 * owner-funded.
 */
export const isOwnerFunded = ({ direction, funding_account }: EntryDraft) =>
  direction === "expense" && funding_account === "owner_personal";

/**
 * Looks at the form of the text only, which is enough to refuse an empty or half-typed date.
 */
const isDay = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text);

/**
 * A membership needs its member, an owner-funded cost needs a reimbursement status that applies,
 * and "reimbursed" needs its day. An amount of zero is refused, as is a description of spaces.
 */
export const canRecord = (draft: EntryDraft) =>
  poundsToPence(draft.amount) > 0 &&
  isDay(draft.occurred_on) &&
  !!draft.description.trim() &&
  (draft.category !== "membership" || !!draft.member_id) &&
  (!isOwnerFunded(draft) || draft.reimbursement_status !== "not_applicable") &&
  (draft.reimbursement_status !== "reimbursed" || isDay(draft.reimbursed_on));

const sources = new Map([
  ["website", "Website"],
  ["legacy", "PumpTavoro"],
  ["fridge", "Fridge"],
  ["shop", "Shop"],
  ["reimbursement", "Reimbursement"],
]);

/**
 * Sources that aren't in the map, among them a missing one, read "Manual".
 */
export const sourceLabel = (source = "") => sources.get(source) ?? "Manual";

/** Who and what stands behind a movement. */
export function ledgerMeta(entry: LedgerEntry) {
  const { paid_by_name, external_reference, source } = entry;
  // Names a writer for manual entries only, and prefers whoever amended the entry last to whoever
  // created it.
  const writer = source === "manual" && (entry.updated_by_name || entry.created_by_name);
  const facts = [
    entry.counterparty || entry.member_name,
    paid_by_name && `paid by ${paid_by_name}`,
    external_reference && `ref ${external_reference}`,
    writer && `last amended by ${writer}`,
  ];
  // Empty facts are dropped before joining, so no separator is left without a text beside it.
  return facts.filter(Boolean).join(" · ") || "No additional detail";
}
