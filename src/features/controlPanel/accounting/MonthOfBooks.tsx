/*
 * Lays out one month of the books: the month bar and summary on top, then the overview, the ledger
 * or the roster, depending on the view. The parent hands in the books, the view and the
 * bookkeeping with its two forms, so that a half-typed draft outlives a change of month or
 * workspace. Buttons and rows turn a record into a draft and open a form with it; saving is left
 * to the bookkeeping. While a save runs, or where a row is known to be outdated, the actions are
 * locked.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { AccountingMember, LedgerEntry } from "@/api/records/accounting";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { writtenMonth } from "@/lib/time/dates";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { AccountingOverview } from "./AccountingOverview";
import { EntryEditor } from "./EntryEditor";
import { draftForEntry, type EntryDraft, emptyEntry, memberPayment } from "./entries";
import { FinancialBand } from "./FinancialBand";
import { LedgerList } from "./LedgerList";
import { MemberEditor } from "./MemberEditor";
import { MemberList } from "./MemberList";
import { MonthBar, type MonthBarProps } from "./MonthBar";
import { emptyMember, memberDraft } from "./members";
import type { Books } from "./queries";
import type { useBookkeeping } from "./useBookkeeping";

/**
 * `as const` keeps the values literal, because the type of `BooksView.filter` is derived from
 * them: a filter added here is allowed there at once.
 */
const filters = [
  { value: "all", label: "All" },
  { value: "income", label: "Income" },
  { value: "expense", label: "Costs" },
  { value: "funding", label: "Funding & transfers" },
] as const;

/** What is looked at, in whatever month. */
export type BooksView = {
  workspace: "overview" | "ledger" | "members";
  filter: (typeof filters)[number]["value"];
};

/**
 * The month is left out of the props because it comes with the books; passed separately, it could
 * differ from the rows below it.
 */
type MonthOfBooksProps = Omit<MonthBarProps, "month"> & {
  books: Books;
  query: Pick<UseQueryResult, "isFetching" | "isError" | "refetch">;
  view: BooksView;
  onView: (part: Partial<BooksView>) => void;
  bookkeeping: ReturnType<typeof useBookkeeping>;
};

export function MonthOfBooks(props: MonthOfBooksProps) {
  const { books, query, view, onView, bookkeeping, onMonth, onThisMonth } = props;
  // Both forms open independently of each other, and each is drawn only in its own workspace.
  const { entry, member, banner, busy, voidEntry } = bookkeeping;
  // `outdated` holds ids as texts, of rows whose shown state is older than what was saved.
  const { month, ledger, members, outdated } = books;
  const { workspace, filter } = view;

  // Apart from the forms, which change with each letter: the lists are long.
  const { open: openEntry } = entry;
  // Taking the openers out lets the functions below depend on them alone, not on the form objects.
  const { open: openMember } = member;
  // The entry form is drawn only in the ledger, but an entry can be begun from any workspace. The
  // switch goes along as a callback, so `openEntry` decides when it happens: there may be a
  // half-typed entry to ask about first.
  const begin = (draft: EntryDraft) => openEntry(draft, () => onView({ workspace: "ledger" }));
  const addEntry = () => begin(emptyEntry(books));
  // No switch is needed here, as the rows that can be amended are already in the ledger.
  const amend = (row: LedgerEntry) => openEntry(draftForEntry(row));
  const edit = (one: AccountingMember) => openMember(memberDraft(one));
  // The draft also takes along what the member had paid according to the roster at this moment.
  const recordPayment = (one: AccountingMember) => begin(memberPayment(one, books));
  // The books show by themselves what was saved, unless they can't be read: it would be booked again.
  const isUnread = query.isError && outdated.length > 0;
  // `busy` locks all rows, an outdated id only its own. The id is made a text to match the list:
  // without that, a number 12 would not be found as "12", and the payment could be recorded a
  // second time.
  const isLocked = (id?: Id) => busy || outdated.includes(String(id));
  // "Funding & transfers" covers two directions, so a transfer passes under `funding` although its
  // direction differs. The count on the ledger tab is taken before this filter.
  const shown = ledger.filter(
    ({ direction }) =>
      filter === "all" ||
      direction === filter ||
      (filter === "funding" && direction === "transfer"),
  );

  // Two details are easy to lose. The banner gets its message only while the books can't be read,
  // since otherwise the fresh rows show the result. And `LedgerList` has the filter as its key, so
  // it starts anew with each filter instead of keeping state from another selection.
  return (
    <>
      <SectionHeading
        title="Corvane accounting"
        description="Recorded takings, operating costs and owner-funded spend · GBP"
        right={<RefreshButton query={query} />}
      />
      <Button icon="plus" label="Add entry" disabled={busy} onPress={addEntry} />
      <MonthBar month={month} onMonth={onMonth} onThisMonth={onThisMonth} />
      <FinancialBand summary={books.summary} />
      <AdminSegmented
        label="Accounting workspace"
        options={[
          { value: "overview", label: "Overview" },
          { value: "ledger", label: `Ledger · ${ledger.length}` },
          { value: "members", label: `Members · ${members.filter(({ active }) => active).length}` },
        ]}
        value={workspace}
        onChange={(next) => onView({ workspace: next })}
      />
      <AdminFeedback {...banner} message={isUnread ? banner.message : undefined} />
      {workspace === "overview" && <AccountingOverview books={books} />}
      {workspace === "ledger" && entry.isOpen && <EntryEditor form={entry} books={books} />}
      {workspace === "ledger" && (
        <Card
          title="Monthly ledger"
          description="Square rows are read-only. Manual rows keep who created and last amended them."
          right={
            <Button
              small
              variant="secondary"
              icon="plus"
              label="Add entry"
              disabled={busy}
              onPress={addEntry}
            />
          }
        >
          <AdminSegmented
            options={filters}
            value={filter}
            onChange={(next) => onView({ filter: next })}
          />
          <LedgerList
            key={filter}
            entries={shown}
            actions={{ onEdit: amend, onVoid: voidEntry, isLocked }}
          />
        </Card>
      )}
      {workspace === "members" && member.isOpen && <MemberEditor form={member} />}
      {workspace === "members" && (
        <Card
          title={`${writtenMonth(month.key)} membership reconciliation`}
          description="Website receipts include current Square payments and the read-only PumpTavoro history. Record bank transfers against the month they cover."
        >
          <Row>
            <Button
              small
              variant="secondary"
              icon="plus"
              label="Add member"
              disabled={busy}
              onPress={() => openMember(emptyMember)}
            />
          </Row>
          <MemberList
            members={members}
            actions={{ onRecord: recordPayment, onEdit: edit, isLocked }}
          />
        </Card>
      )}
      <Row gap="s" align="flex-start">
        <IconSymbol name="info.circle" size={16} color="textDim" />
        <Column fill>
          <Txt kind="caption" color="textDim">
            This is a management ledger, not a bank feed or tax return. Reconcile it with the dojo
            bank statement before filing accounts.
          </Txt>
        </Column>
      </Row>
    </>
  );
}
