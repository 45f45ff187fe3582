/*
 * Keeps the venue's ledger and its roster of members: a month can be read, entries and members
 * written, and everything exported as a spreadsheet. Each route passes `atVenue` before it touches
 * the books. What comes in goes through `readEntry` or `readMember`, which refuse bad input or
 * return a tidied record, so the routes store only what these give back. The code relies on
 * `refuse` not returning, since later lines use the checked values.
 */
import type { AccountingMemberInput, LedgerEntryInput } from "@/api/groups/admin/accounting";
import { clamp } from "@/lib/numbers";
import { writtenMonth } from "@/lib/time/dates";
import { utcMidnight } from "@/lib/time/days";
import { shiftMonth } from "@/lib/time/months";
import { ukTodayKey } from "@/lib/time/venueClock";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { withId } from "../../world/ids.ts";
import { pass } from "../../world/pace.ts";
import { booksOf, isOwnersCost, monthOf, options, rowsOf } from "../../world/venue/books.ts";
import { workbook } from "../../world/venue/workbook.ts";
import { atVenue } from "./venueAccess.ts";

const base = "/api/accounting/:slug";

/**
 * `??` and not `||`, because midnight of 1970-01-01 is 0 and still a date.
 */
const refuseNoDay = (text: string) =>
  utcMidnight(text) ?? refuse(400, `“${text}” is no date. Write it like 2026-05-31.`);

/** The venue's own books, which its staff keep. */
export const endpoints: Endpoints = (app, world) => {
  const books = () => booksOf(world());

  /** The books end with the next month, for what is paid ahead. */
  function refuseMonth(key: string) {
    const { first } = books();
    const last = shiftMonth(ukTodayKey().slice(0, 7), 1);
    // Month keys of this form sort as text in the order of time, so the pattern has to hold before
    // they are compared. In May 2026 the last open month is 2026-06.
    if (/^\d{4}-\d\d$/.test(key) && key >= first && key <= last) return;
    refuse(400, `The books run from ${writtenMonth(first)} to ${writtenMonth(last)}.`);
  }

  async function readEntry(c: Call) {
    atVenue(c);
    const entry = await c.req.json<LedgerEntryInput>();
    const { direction, category, amount_pence, occurred_on, description } = entry;
    const categories =
      direction === "income" ? options.income_categories : options.expense_categories;
    // Any direction other than income is checked against the expense categories.
    if (!categories.some(({ key }) => key === category)) refuse(400, "Choose a category.");
    // Amounts are whole pence above zero, so 12.5 and 0 are refused. The direction says whether
    // money came or went.
    if (!(Number.isInteger(amount_pence) && amount_pence > 0)) refuse(400, "How much was it?");
    if (!description.trim()) refuse(400, "Say what it was for.");
    // The date is checked first, so that the month cut from it comes from a real day.
    refuseNoDay(occurred_on);
    refuseMonth(occurred_on.slice(0, 7));

    const isMembership = category === "membership";
    const member = isMembership ? withId(books().members, entry.member_id) : undefined;
    if (isMembership && !member) refuse(400, "Choose the member who has paid.");
    if (isMembership && entry.period_month) refuseNoDay(`${entry.period_month}-01`);
    const isOwners = isOwnersCost(entry);
    const isPaidBack = isOwners && entry.reimbursement_status === "reimbursed";
    if (isPaidBack) refuseNoDay(entry.reimbursed_on);
    // Fields that don't apply are emptied and not left out. An edit copies this over the old
    // entry, where a missing field would keep its old value, such as the member of an entry that
    // is no longer a membership.
    return {
      ...entry,
      member_id: member?.id ?? null,
      period_month: isMembership ? entry.period_month : "",
      paid_by_name: isOwners ? entry.paid_by_name : "",
      reimbursement_status: isOwners ? entry.reimbursement_status : "not_applicable",
      reimbursed_on: isPaidBack ? entry.reimbursed_on : "",
    };
  }

  // Finds an entry that may still be changed. An id that matches only a row from elsewhere in the
  // ledger gets 409, and one that matches nothing gets 404.
  function entryIn(c: Call) {
    atVenue(c);
    const id = c.req.param("id");
    const entry = withId(books().entries, id);
    if (entry && !entry.isVoid) return entry;
    return rowsOf(world()).some(({ source_id }) => String(source_id) === id)
      ? refuse(409, "The service wrote this down by itself: it can’t be changed here.")
      : refuse(404, "This entry is no longer in the books.");
  }

  async function readMember(c: Call): Promise<AccountingMemberInput> {
    atVenue(c);
    const member = await c.req.json<AccountingMemberInput>();
    const { display_name, due_day, started_on, ended_on } = member;
    if (!display_name.trim()) refuse(400, "Who is it?");
    for (const day of [started_on, ended_on]) if (day) refuseNoDay(day);
    // The due day is kept within 1 to 28, which every month has: 31 becomes 28, and 0 becomes 1.
    // Without a user id, an account with the same name is linked if there is one.
    return {
      ...member,
      due_day: clamp(Math.floor(due_day), 1, 28),
      user_id: member.user_id ?? world().byName(display_name)?.id ?? null,
    };
  }

  app.get(base, (c) => {
    atVenue(c);
    const key = c.req.query("month") || ukTodayKey().slice(0, 7);
    refuseMonth(key);
    return c.json(monthOf(world(), key));
  });

  app.post(`${base}/entries`, async (c) => {
    // The entry is read before an id is drawn, so a refused one uses up no number.
    const entry = await readEntry(c);
    const { entries, nextEntry } = books();
    entries.push({ ...entry, id: nextEntry(), created_by: caller(c).username });
    return c.json({ ok: true }, 201);
  });

  app.put(`${base}/entries/:id`, async (c) => {
    // `entryIn` runs first, so a missing entry is reported before any fault in the body. Nothing
    // is copied until both have passed, so a refusal leaves the entry as it was.
    Object.assign(entryIn(c), await readEntry(c), { updated_by: caller(c).username });
    return c.json({ ok: true });
  });

  app.delete(`${base}/entries/:id`, (c) => {
    // The entry stays in the list and is only marked. From then on `entryIn` no longer hands it
    // out, so it can't be edited or voided again.
    entryIn(c).isVoid = true;
    return c.json({ ok: true });
  });

  app.post(`${base}/members`, async (c) => {
    const member = await readMember(c);
    const { members, nextMember } = books();
    members.push({ ...member, id: nextMember() });
    return c.json({ ok: true }, 201);
  });

  app.put(`${base}/members/:id`, async (c) => {
    atVenue(c);
    const member =
      withId(books().members, c.req.param("id")) ?? refuse(404, "They aren’t on the roster.");
    Object.assign(member, await readMember(c));
    return c.json({ ok: true });
  });

  app.get(`${base}/export.xlsx`, async (c) => {
    atVenue(c);
    await pass(2_000);
    // The order of these nine cells must match the titles and the column widths below. Income and
    // funding count as positive and all else as negative, in pounds: an expense of 1,250 pence
    // becomes -12.5.
    const rows = rowsOf(world()).map((row) => [
      row.occurred_on,
      row.direction ?? "",
      row.category_label ?? "",
      row.description ?? "",
      row.counterparty ?? "",
      ((["income", "funding"].includes(row.direction ?? "") ? 1 : -1) * row.amount_pence) / 100,
      row.source ?? "",
      row.external_reference ?? "",
      row.note ?? "",
    ]);
    const titles = "Date,Movement,Category,Description,Paid by or to,Pounds,Source,Reference,Note";
    const file = workbook(
      "Ledger",
      [12, 12, 26, 48, 30, 10, 14, 16, 40],
      [titles.split(","), ...rows],
    );
    return c.body(file, 200, {
      "content-type": "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
    });
  });
};
