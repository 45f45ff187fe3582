/*
 * Follows money through the monthly books of a venue: entries written, changed and voided through
 * the API, a fridge payment made directly in the world, and the exported workbook. Most tests read
 * a month before and after a step and compare the two summaries with `difference`, so the seeded
 * amounts don't matter. The world isn't reset between tests, so each one has to read its own
 * starting figures.
 */
import type { LedgerEntryInput } from "@/api/groups/admin/accounting";
import type { AccountingMonth } from "@/api/records/accounting";
import type { VenueCustomerDetail } from "@/api/records/customers";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { pace } from "./world/pace";
import { blankEntry } from "./world/venue/bookkeeping";
import { fridgeOf } from "./world/venue/fridge";
import { paymentsOf } from "./world/venue/payments";

pace.factor = 0;
const service = createService();
const ask = createAsk(service);
const base = "/api/accounting/london-corvane";

/**
 * Without a key the query ends in `month=` and means the present month. The answer's `month`
 * supplies `previous`, `from` and `to`, which spares the tests any fixed dates.
 */
const monthOf = async (key = "") =>
  (await ask<AccountingMonth>(`${base}?month=${key}`, "bellhop")).answer;
const send = (method: string, path: string, body?: object) =>
  ask<{ error?: string }>(base + path, "bellhop", method, body);

/** By how much the figures that differ do. */
function difference({ summary: before }: AccountingMonth, { summary: after }: AccountingMonth) {
  // A figure that is undefined on either side counts as 0. If `takings_pence` goes from 5,000 to
  // 16,000, the result holds `takings: 11000`. Only the keys of the later summary are walked.
  const changes = Object.entries(after).map(([key, pence = 0]) => {
    const change = pence - (before[key as keyof typeof before] ?? 0);
    return [key.replace("_pence", ""), change] as const;
  });
  // Changes of 0 are dropped, so two equal months give {}. A `toEqual` on the result therefore
  // also proves that no other figure moved.
  return Object.fromEntries(changes.filter(([, change]) => change));
}

/**
 * The description has a leading equals sign, quotes, an ampersand and angle brackets for the sake
 * of the workbook test. The first test also finds its entry by it.
 */
const cost: LedgerEntryInput = {
  ...blankEntry,
  category: "stock",
  amount_pence: 1_000,
  description: '=HYPERLINK("https://example.com") & <ice>',
};

test("the figures follow an owner's cost that is written down, paid back a month later, and voided", async () => {
  const present = await monthOf();
  const { month } = present;
  const before = await monthOf(month.previous);
  const owners = {
    ...cost,
    occurred_on: before.month.to,
    funding_account: "owner_personal",
    paid_by_name: "Alex Marlow",
    reimbursement_status: "owed",
  };
  await send("POST", "/entries", owners);
  const owed = await monthOf(month.previous);
  const costs = { expenses: 1_000, operating_result: -1_000, owner_funded: 1_000 };
  // The owner paid, so the cost lowers the result of the month by 1,000 pence but leaves
  // `dojo_cash_movement` alone.
  expect(difference(before, owed)).toEqual({ ...costs, reimbursement_owed: 1_000 });
  const entry = owed.ledger.find(({ description }) => description === cost.description);
  expect(entry).toMatchObject({ read_only: false, created_by_name: "bellhop" });

  // They still wait for it in the next month.
  expect(difference(present, await monthOf())).toEqual({ reimbursement_owed: 1_000 });
  const paidBack = { reimbursement_status: "reimbursed", reimbursed_on: month.from };
  await send("PUT", `/entries/${entry?.source_id}`, { ...owners, ...paidBack });
  // Paying back clears the debt in the month of the cost too: `reimbursement_owed` is back at its
  // old value, while the expense stays where it was.
  expect(difference(before, await monthOf(month.previous))).toEqual(costs);
  const repaid = await monthOf();
  // The repayment is no second expense. The present month sees 1,000 pence leave the dojo's cash,
  // and the 1,000 it still owed before are gone, so nothing else differs from `present`.
  expect(difference(present, repaid)).toEqual({ dojo_cash_movement: -1_000 });
  const repayment = repaid.ledger.find(({ description }) =>
    description?.endsWith(cost.description),
  );
  expect(repayment).toMatchObject({ direction: "transfer", read_only: true });
  // This row follows from the cost and can't be deleted by itself. Voiding the cost below takes it
  // away as well, which is why both months end up without a difference.
  expect((await send("DELETE", `/entries/${repayment?.source_id}`)).status).toBe(409);

  await send("DELETE", `/entries/${entry?.source_id}`);
  expect(difference(before, await monthOf(month.previous))).toEqual({});
  expect(difference(present, await monthOf())).toEqual({});
});

test("a membership counts for the month it is for, and is a taking of the one in which it was paid", async () => {
  const present = await monthOf();
  const { previous, from } = present.month;
  const before = await monthOf(previous);
  const late = before.members.find(({ display_name }) => display_name === "nine_lives");
  expect(late).toMatchObject({ actual_amount_pence: 0 });
  // The two dates differ on purpose: `occurred_on` lies in the present month, `period_month` names
  // the one before.
  await send("POST", "/entries", {
    ...cost,
    direction: "income",
    category: "membership",
    amount_pence: 11_000,
    occurred_on: from,
    period_month: previous,
    member_id: String(late?.id),
    description: "Better late",
  });
  const after = await monthOf(previous);
  expect(after.members).toContainEqual({
    ...late,
    actual_amount_pence: 11_000,
    payment_status: "paid",
  });
  // Only the member's row changes in the earlier month. Its summary doesn't, because takings
  // follow the day of payment.
  expect(difference(before, after)).toEqual({});
  expect(difference(present, await monthOf())).toMatchObject({ takings: 11_000 });

  const customer = `/api/venue-access/admin/customers/london-corvane/${late?.user_id}`;
  const { answer } = await ask<VenueCustomerDetail>(customer, "bellhop");
  expect(answer.payments).toMatchObject([{ label: "Better late", amount_pence: 11_000 }]);
});

test("what a member pays is there at once, and can't be changed", async () => {
  const before = await monthOf();
  const { world } = service;
  // Settling and paying happen in the world itself, without a request, so the books have to pick
  // the payment up from there.
  const payment = fridgeOf(world).settle(world.byName("admin") as Account);
  await paymentsOf(world).pay(payment, 0);
  const { pence } = payment;
  const after = await monthOf();
  // The amount is taken from the payment, so the test holds whatever was on the tab.
  expect(difference(before, after)).toMatchObject({ takings: pence, online_takings: pence });
  const row = after.ledger.find(({ source_id }) => source_id === payment.id);
  expect(row).toMatchObject({ source: "fridge", counterparty: "admin", read_only: true });
  expect((await send("PUT", `/entries/${row?.source_id}`, cost)).status).toBe(409);
});

test("what can't be right is refused with a sentence", async () => {
  const { month } = await monthOf();
  const good = { ...cost, occurred_on: month.from };
  // Each case spoils an otherwise good entry, so the sentence it gets must come from that change.
  // 31 February exists in no year. The last case says that the owner was paid back but sets no day
  // for it, and meets the same date check.
  const wrong: [Partial<LedgerEntryInput>, RegExp][] = [
    [{ occurred_on: `${month.key.slice(0, 4)}-02-31` }, /is no date/],
    [{ occurred_on: "2019-05-01" }, /^The books run from/],
    [{ amount_pence: 0 }, /^How much/],
    [{ category: "membership", direction: "income" }, /^Choose the member/],
    [{ funding_account: "owner_personal", reimbursement_status: "reimbursed" }, /is no date/],
  ];
  for (const [change, error] of wrong) {
    const { status, answer } = await send("POST", "/entries", { ...good, ...change });
    expect([status, answer.error]).toEqual([400, expect.stringMatching(error)]);
  }
  // Reading a month from before the books begin is refused just like writing to it.
  expect((await ask(`${base}?month=2019-05`, "bellhop")).status).toBe(400);
  expect((await ask(base, "mina")).status).toBe(403);
});

test("the workbook holds typed texts as texts", async () => {
  const { month } = await monthOf();
  await send("POST", "/entries", { ...cost, occurred_on: month.from });
  const authorization = `Bearer demo-${service.world.byName("bellhop")?.id}`;
  // `ask` would parse the answer as JSON, so the file is requested directly, with the same kind of
  // token.
  const file = await service.app.request(`${base}/export.xlsx`, { headers: { authorization } });
  // A workbook is a ZIP archive, which begins with "PK". Searching it as text works only as long
  // as its sheets are stored without compression.
  const content = await file.text();
  expect(content.startsWith("PK")).toBe(true);
  // An inline string with escaped characters is shown as it was typed. As a formula cell, the same
  // text would be evaluated by the spreadsheet program.
  expect(content).toContain(
    '<c t="inlineStr"><is><t xml:space="preserve">=HYPERLINK(&#34;https://example.com&#34;) &#38; &#60;ice&#62;<',
  );
});
