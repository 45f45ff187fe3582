import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { cancelFirstReads, changeCached } from "@/api/cache";
import type {
  AccountingMember,
  AccountingMonth,
  AccountingOption,
  CategoryTotal,
  LedgerEntry,
} from "@/api/records/accounting";
import { adminApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { readNumber } from "@/lib/numbers";
import { plainRecord, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "dojo-accounting": [slug: string, month?: string];
  }
}

const readEntry = recordReader<LedgerEntry>({
  occurred_on: text,
  amount_pence: readNumber,
  member_id: text,
  counterparty: text,
  description: text,
  note: text,
  external_reference: text,
});

// Forms hold ids as text.
const readMember = recordReader<AccountingMember>({ id: text, display_name: text, note: text });

const readMonth = recordReader<AccountingMonth["month"]>({ from: text, to: text });

const choicesIn = (options: readonly AccountingOption[] | undefined) =>
  recordsIn(options).map(({ key, label }) => ({ value: String(key), label: String(label || key) }));

export async function fetchBooks(month?: string) {
  const answer = recordFrom(await adminApi.accounting.overview(VENUE_SLUG, month));
  const { breakdown, options } = answer;
  const shown = readMonth(recordFrom(answer.month));
  if (typeof shown.key !== "string") throw new Error();
  return {
    month: shown,
    summary: plainRecord(recordFrom(answer.summary)),
    history: recordsIn(answer.history)
      .filter((row) => typeof row.month === "string")
      .map(plainRecord),
    breakdown: {
      income: recordsIn(breakdown?.income).map(plainRecord<CategoryTotal>),
      expenses: recordsIn(breakdown?.expenses).map(plainRecord<CategoryTotal>),
    },
    // What isn't in these lists is sent again after a lost answer, so a missing list is a failure.
    ledger: listFrom(answer.ledger).map(readEntry),
    members: listFrom(answer.members).map(readMember),
    options: {
      income: choicesIn(options?.income_categories),
      expense: choicesIn(options?.expense_categories),
      methods: choicesIn(options?.payment_methods),
      accounts: choicesIn(options?.funding_accounts),
      reimbursements: choicesIn(options?.reimbursement_statuses),
    },
    /** The ids of what has been changed since, "new" for what had none: see `markChanged`. */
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

/**
 * After a write, what it concerned takes no other one until its month has been read anew: what still shows is from before.
 * The next answer brings a month without such ids. Should an entry share its id with a member, both wait.
 */
export function markChanged(client: QueryClient, ids: readonly (Id | null | undefined)[]) {
  const months = { queryKey: ["dojo-accounting", VENUE_SLUG] } as const;
  // What they read may be from before, too.
  void cancelFirstReads(client, months);
  changeCached(client, months, (books: Books) => ({
    ...books,
    outdated: [...books.outdated, ...ids.map((id) => String(id || "new"))],
  }));
}
