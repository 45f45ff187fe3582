/*
 * Pins down the rules by which the accounting forms turn what is typed into what is sent, and
 * records back into drafts. Tables of cases cover amounts, first dates, readiness to record, due
 * days and the line that explains an entry. Two tests go the whole way round, from a record to its
 * draft and on to the input, since `hasTaken` compares records by such inputs.
 */
import type { LedgerEntry } from "@/api/records/accounting";
import {
  blankEntry,
  canRecord,
  defaultDate,
  draftForEntry,
  type EntryDraft,
  inputForEntry,
  ledgerMeta,
} from "./entries";
import { emptyMember, inputForMember, memberDraft } from "./members";
import { poundsToPence, signedMoney } from "./money";

// A comma parts thousands in "£1,234.5" but pence in "12,50". ".5" and "£,500" fail the test for a
// digit before the point, so `readPence` isn't asked; "-5" and "1.234" pass that test and come to
// 0 through `readPence`.
test.each([
  ["£1,234.5", 123_450],
  ["12.", 1200],
  [" 7 ", 700],
  ["12,50", 1250],
  ["1,5", 150],
  [".5", 0],
  ["£,500", 0],
  ["-5", 0],
  ["1.234", 0],
  ["", 0],
])("%j pounds are %p pence", (typed, pence) => {
  expect(poundsToPence(typed)).toBe(pence);
});

// `undefined` is read as 0, so it gets no sign either. The minus is the typographic "−", not a
// hyphen: a search for "-£2.50" finds nothing.
test("a sign tells which way money went, and nothing has none", () => {
  expect([250, -250, 0, undefined].map(signedMoney)).toEqual([
    "+£2.50",
    "−£2.50",
    "£0.00",
    "£0.00",
  ]);
});

// Today is taken if it lies in the month, otherwise the month's last day, and the first if no last
// day is known.
test.each([
  ["2026-07", "2026-07-31", "2026-07-12"],
  ["2026-06", "2026-06-30", "2026-06-30"],
  ["2026-06", "", "2026-06-01"],
])("on 12 July an entry for %s begins with its day", (month, lastDay, day) => {
  expect(defaultDate(month, lastDay, "2026-07-12")).toBe(day);
});

const bill: EntryDraft = {
  ...blankEntry,
  category: "rent",
  amount: "5",
  occurred_on: "2026-02-31",
  description: " Rent ",
};
/**
 * Differs from `bill` in who paid, which is what makes the reimbursement matter: the same
 * "reimbursed" without a day holds up this draft but not `bill`.
 */
const owners = { ...bill, funding_account: "owner_personal" };

test.each<[string, EntryDraft, boolean]>([
  ["a bill", bill, true],
  ["one of nothing", { ...bill, amount: "0" }, false],
  ["a short date", { ...bill, occurred_on: "2026-2-28" }, false],
  ["blanks in place of a description", { ...bill, description: "  " }, false],
  ["a membership of nobody", { ...bill, category: "membership" }, false],
  ["an owner’s cost of which nobody knows what is owed", owners, false],
  ["one that is owed", { ...owners, reimbursement_status: "owed" }, true],
  ["one paid back on no day", { ...owners, reimbursement_status: "reimbursed" }, false],
  ["the same, no longer an owner’s", { ...bill, reimbursement_status: "reimbursed" }, false],
])("%s", (_, draft, isReady) => {
  expect(canRecord(draft)).toBe(isReady);
});

// The draft's id comes from `source_id`, not from "manual-7", and its direction from
// `stored_direction`, as "transfer" is not what was stored.
test("an amended entry is sent as it came, and a member only with a membership", () => {
  const entry: LedgerEntry = {
    id: "manual-7",
    source_id: 7,
    direction: "transfer",
    stored_direction: "expense",
    category: "membership",
    amount_pence: 5,
    occurred_on: "2026-07-01",
    member_id: "3",
    note: null,
  };
  // 5 pence become "0.05" and have to come back as 5, or opening and saving an entry would change
  // its amount.
  const draft = draftForEntry(entry);
  expect(draft).toMatchObject({ id: "7", direction: "expense", amount: "0.05", note: "" });
  expect(inputForEntry(draft)).toMatchObject({
    amount_pence: 5,
    member_id: "3",
    period_month: "2026-07",
  });
  // The id goes to `updateEntry` as an argument of its own, not within the input.
  expect(inputForEntry(draft)).not.toHaveProperty("id");
  // The draft still holds member "3" here; it is the input that drops member and period once the
  // category is no membership.
  const other = inputForEntry({ ...draft, category: "rent" });
  expect(other).toMatchObject({ member_id: null, period_month: "" });
});

// "" gives 0 and "soon" gives NaN, both of which fall back to 1. "31" and "-4" are numbers, so the
// clamp brings them to 28 and 1; 2.5 lies within the range and stays.
test.each([
  ["31", 28],
  ["", 1],
  ["soon", 1],
  ["-4", 1],
  ["2.5", 2.5],
])("a member who pays on day %j is expected on day %p", (due_day, day) => {
  expect(inputForMember({ ...emptyMember, due_day }).due_day).toBe(day);
});

// An amount of 0 opens as an empty field, not as "0.00", and the empty field is sent as 0 again.
test("a member without an amount or a day opens with an empty one, and the first", () => {
  const draft = memberDraft({ id: 4, expected_amount_pence: 0, due_day: null });
  expect(draft).toMatchObject({ expected_amount: "", due_day: "1" });
  expect(inputForMember(draft).expected_amount_pence).toBe(0);
});

// For the website's entry the name of who updated it is left out; a manual one joins the details
// it has with dots.
test.each<[Partial<LedgerEntry>, string]>([
  [{ source: "website" }, "No additional detail"],
  [{ source: "website", member_name: "mina", updated_by_name: "admin" }, "mina"],
  [
    {
      source: "manual",
      counterparty: "Soap & Sparrow",
      paid_by_name: "Alex",
      external_reference: "12",
      created_by_name: "bellhop",
    },
    "Soap & Sparrow · paid by Alex · ref 12 · last amended by bellhop",
  ],
])("%j is explained as %p", (entry, meta) => {
  expect(ledgerMeta({ id: 1, ...entry })).toBe(meta);
});
