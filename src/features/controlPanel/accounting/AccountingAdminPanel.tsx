/*
 * Holds the month and the view on show, and loads that month's books. The month feeds both the
 * query and the bookkeeping forms, so the two change together. MonthOfBooks gets the data with the
 * setters and draws the rest.
 */
import { useState } from "react";
import { ukTodayKey } from "@/lib/time/venueClock";
import { Button } from "@/ui/Button";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { type BooksView, MonthOfBooks } from "./MonthOfBooks";
import { accountingMonthQuery } from "./queries";
import { useBookkeeping } from "./useBookkeeping";

/** The venue's books, a month at a time. */
export function AccountingAdminPanel() {
  const thisMonth = useDay(ukTodayKey).slice(0, 7);
  // Only the starting value: when the day rolls into a new month, thisMonth moves on but the month
  // on show stays.
  const [month, setMonth] = useState(thisMonth);
  const query = usePageQuery(accountingMonthQuery(month));
  const bookkeeping = useBookkeeping(month);
  const { entry, member } = bookkeeping;
  // Read at the first render only, so that a form already open then is in sight; an open entry
  // goes before an open member.
  const [view, setView] = useState<BooksView>({
    workspace: entry.isOpen ? "ledger" : member.isOpen ? "members" : "overview",
    filter: "all",
  });
  // The count of errors stays above zero during a retry, so the way back doesn't vanish while one
  // runs.
  const hasFailed = query.data === undefined && !!query.errorUpdateCount;
  const changeView = (part: Partial<BooksView>) => setView((now) => ({ ...now, ...part }));
  const goBack = month === thisMonth ? undefined : () => setMonth(thisMonth);
  return (
    <>
      <QueryView query={query} errorText="Could not open Corvane accounting.">
        {(books) => (
          <MonthOfBooks
            books={books}
            query={query}
            view={view}
            onView={changeView}
            onMonth={setMonth}
            onThisMonth={goBack}
            bookkeeping={bookkeeping}
          />
        )}
      </QueryView>
      {hasFailed && goBack && (
        // The arrows lead on from a month that is there.
        <Row justify="center">
          <Button small variant="quiet" label="This month" onPress={goBack} />
        </Row>
      )}
    </>
  );
}
