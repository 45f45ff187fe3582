/*
 * Joins the forms for entries and members with the voiding of entries, all reporting to one
 * banner. A form reads the record anew before it replaces it, sends it, and after a lost answer
 * searches freshly fetched books for what was sent. Entries are sought by `source_id` in their
 * month and the two beside it, members on the roster. Once a write has succeeded, `markChanged`
 * holds back what it concerned until the month has been read again.
 */
import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { isRefusal } from "@/api/client";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { LedgerEntry } from "@/api/records/accounting";
import { adminApi } from "@/api/registry";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { unlessDone } from "@/kit/admin/unlessDone";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { hasTaken } from "@/lib/isSame";
import { formatCurrency } from "@/lib/money";
import { shiftMonth } from "@/lib/time/months";
import { blankEntry, draftForEntry, type EntryDraft, inputForEntry } from "./entries";
import { emptyMember, inputForMember, type MemberDraft, memberDraft, memberName } from "./members";
import { accountingMonthQuery, fetchBooks, markChanged } from "./queries";
import { useBookForm } from "./useBookForm";

const { accounting } = adminApi;

/**
 * "2026-07-12" gives "2026-07"; a missing day gives an empty string.
 */
const monthOf = (day = "") => day.slice(0, 7);

/**
 * Read-only rows are passed over, as they can't be amended here. A month without the entry gives
 * `undefined`, while books that can't be read throw.
 */
async function findIn(month: string, id: string) {
  const { ledger } = await fetchBooks(month);
  const row = ledger.find((each) => !each.read_only && isSameId(each.source_id, id));
  return row && draftForEntry(row);
}

/** Also in the months beside its own: a colleague may have corrected the date. */
async function findEntry(day: string | undefined, id: string) {
  const month = monthOf(day);
  // The month of its own date comes first, so the two others are fetched only if the entry isn't
  // there.
  const found = await findIn(month, id);
  if (found) return found;
  const beside = [-1, 1].map((way) =>
    findIn(shiftMonth(month, way), id).catch((failure) => {
      // The books may end there.
      if (isRefusal(failure)) return undefined;
      // Any other failure has to go on: taken for an empty month, it would make an entry seem
      // deleted, and a void seem done.
      throw failure;
    }),
  );
  return (await Promise.all(beside)).find(Boolean);
}

/** The same in every month, but for the payments. */
const fetchRoster = async () => (await fetchBooks()).members;

async function findMember(id: string) {
  const member = (await fetchRoster()).find((each) => isSameId(each.id, id));
  return member && memberDraft(member);
}

/** Looks whether a payment that was begun on the roster has been recorded by a colleague. */
async function findPayment(draft: EntryDraft, before: EntryDraft) {
  const { member_id, period_month } = inputForEntry(draft);
  // `paid_before` belongs to the member and month the form began with. If either has been changed
  // in the form, there is nothing to compare with.
  if (member_id !== before.member_id || period_month !== before.period_month) return undefined;
  const { members } = await fetchBooks(period_month);
  const member = members.find(({ id }) => isSameId(id, member_id));
  // If the roster showed 0 pence at the start and shows 4500 now, the member is returned and named
  // in the message. The same sum as before gives `undefined`: no payment has come in between.
  return member?.actual_amount_pence === before.paid_before ? undefined : member;
}

/** Everything that changes the venue's books, with one banner that tells how the last change has ended. */
export function useBookkeeping(shownMonth: string) {
  const client = useQueryClient();
  const { run, tell, banner, busy } = useAdminWrites("accounting");
  // Looks into the cache without fetching, for the books as they were known before the write.
  const knownIn = (month: string) =>
    knownBefore(client.getQueryState(accountingMonthQuery(month).queryKey));

  const entry = useBookForm<EntryDraft>({
    name: "accounting-entry",
    blank: blankEntry,
    tell,
    // The date is the one in the draft handed over: the form's first one before saving, the sent
    // one after a lost answer. An entry moved from 30 July to 2 August is thus sought in August
    // first.
    find: (id, { occurred_on }) => findEntry(occurred_on, id),
    inputOf: inputForEntry,
    // An amendment replaces its entry, so it can be sent as it is. A new entry adds money, so
    // `findPayment` first looks whether the roster's payment has been booked meanwhile.
    save(draft, before) {
      const { id } = draft;
      if (id) return accounting.updateEntry(VENUE_SLUG, id, inputForEntry(draft));
      return unlessDone(
        () => findPayment(draft, before),
        (member) =>
          `${memberName(member)} has paid ${formatCurrency(member.actual_amount_pence)} for this month by now. If this is another payment, begin it on the roster again.`,
        () => accounting.createEntry(VENUE_SLUG, inputForEntry(draft)),
      );
    },
    // An equal entry may have been there already, say the same fare twice in a day, so the ledger
    // as it was known goes along. Only manual rows are compared, as this form makes no others.
    recover(draft) {
      const month = monthOf(draft.occurred_on);
      return lookForNew(
        knownIn(month)?.ledger,
        async () => (await fetchBooks(month)).ledger,
        (row) => row.source === "manual" && hasTaken(draftForEntry(row), draft, inputForEntry),
      );
    },
    // With July shown, an entry dated 1 August won't turn up in the list, so a toast tells that it
    // was saved.
    isElsewhere: ({ occurred_on }) => monthOf(occurred_on) !== shownMonth,
    unsure: "It may have been recorded. Check the ledger before you save it again.",
  });

  const member = useBookForm<MemberDraft>({
    name: "accounting-member",
    blank: emptyMember,
    tell,
    find: findMember,
    inputOf: inputForMember,
    // The id alone decides between changing a member and adding one; `inputForMember` leaves it
    // out of what is sent.
    save(draft) {
      const { id } = draft;
      const input = inputForMember(draft);
      return id
        ? accounting.updateMember(VENUE_SLUG, id, input)
        : accounting.createMember(VENUE_SLUG, input);
    },
    // The service may link an account by the name.
    recover: ({ user_id, ...typed }) =>
      lookForNew(knownIn(shownMonth)?.members, fetchRoster, (one) =>
        hasTaken(memberDraft(one), typed, inputForMember),
      ),
    unsure: "It may have been saved. Check the roster before you save it again.",
  });

  const { close } = entry;
  const voidEntry = async (row: LedgerEntry) => {
    const { source_id = "", member_id, occurred_on, description } = row;
    const fate = "will disappear from totals but remain in the audit trail.";
    if (!(await confirmAdmin("Void this ledger entry?", `${description} ${fate}`))) return;
    const id = String(source_id);
    const find = () => findEntry(occurred_on, id);
    const shown = draftForEntry(row);
    run<unknown>({
      what: ["void", id],
      // Reads the entry again and compares it with the row that was confirmed. If it is gone or
      // differs, this gives `true` and the message appears; if it is the same, `false` becomes
      // `undefined` and the void is sent.
      send: () =>
        unlessDone(
          async () => !hasTaken(await find(), shown, inputForEntry) || undefined,
          () => "This entry has changed meanwhile. Please look at it again.",
          () => accounting.voidEntry(VENUE_SLUG, id),
        ),
      // After a lost answer the void counts as done once the entry is in none of the three months.
      recover: () => async () => !(await find()) || undefined,
      done: "Saved.",
      failed: "The accounting change could not be saved.",
      // `close` ends the entry form only if it holds this very entry. The member is marked too, as
      // what they have paid may have changed with it.
      onSuccess() {
        close(id);
        markChanged(client, [id, member_id]);
      },
    });
  };

  return {
    entry,
    member,
    voidEntry,
    banner,
    /** Nothing else is begun meanwhile, or an answer would end another form. */
    busy: busy || entry.isSaving || member.isSaving,
  };
}
