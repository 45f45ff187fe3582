import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { cancelFirstReads, changeCached } from "@/api/cache";
import type {
  AccountingMember,
  AccountingOption,
  CategoryTotal,
  LedgerEntry,
  MonthTotals,
} from "@/api/records/accounting";
import { adminApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { plainRecord, recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "dojo-accounting": [slug: string, month?: string];
  }
}

const readEntry = recordReader<LedgerEntry>({
  member_id: text,
  counterparty: text,
  description: text,
  note: text,
  external_reference: text,
});

// Forms hold ids as text.
const readMember = recordReader<AccountingMember>({ id: text, display_name: text, note: text });

const choicesIn = (options: readonly AccountingOption[] | undefined) =>
  recordsIn(options).map(({ key, label }) => ({ value: String(key), label: String(label) }));

export async function fetchBooks(month?: string) {
  const answer = recordFrom(await adminApi.accounting.overview(VENUE_SLUG, month));
  const { breakdown, options } = answer;
  return {
    month: plainRecord(recordFrom(answer.month)),
    summary: plainRecord(asRecord(answer.summary) ?? {}),
    history: recordsIn(answer.history).map(plainRecord<MonthTotals>),
    breakdown: {
      income: recordsIn(breakdown?.income).map(plainRecord<CategoryTotal>),
      expenses: recordsIn(breakdown?.expenses).map(plainRecord<CategoryTotal>),
    },
    ledger: recordsIn(answer.ledger).map(readEntry),
    members: recordsIn(answer.members).map(readMember),
    options: {
      income: choicesIn(options?.income_categories),
      expense: choicesIn(options?.expense_categories),
      methods: choicesIn(options?.payment_methods),
      accounts: choicesIn(options?.funding_accounts),
      reimbursements: choicesIn(options?.reimbursement_statuses),
    },
    /** What has been changed since: see `markChanged`. */
    outdated: [] as readonly string[],
  };
}

/** A month of the venue's books. */
export type Books = Awaited<ReturnType<typeof fetchBooks>>;

export const accountingMonthQuery = (month: string) =>
  queryOptions({
    queryKey: ["dojo-accounting", VENUE_SLUG, month],
    queryFn: () => fetchBooks(month),
  });

/** The names of entries and members in `outdated`. */
export const entryMark = (id: Id | null | undefined) => `entry ${id}`;
export const memberMark = (id: Id | null | undefined) => `member ${id}`;

/**
 * After a write, what it concerned takes no other one until its month has been read anew: what still shows is from before.
 * The next answer brings a month without marks.
 */
export function markChanged(client: QueryClient, marks: readonly string[]) {
  const months = { queryKey: ["dojo-accounting", VENUE_SLUG] } as const;
  // What they read may be from before, too.
  void cancelFirstReads(client, months);
  changeCached(client, months, (books: Books) => ({
    ...books,
    outdated: [...new Set([...books.outdated, ...marks])],
  }));
}
