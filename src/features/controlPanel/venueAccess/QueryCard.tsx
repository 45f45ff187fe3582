/*
 * Shows a query's answer as a titled list with a refresh button. QueryCard picks the entries out
 * of the data with list and hands them to Rows, which can also be used alone where the query is
 * handled elsewhere.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { Children, type ReactElement, type ReactNode } from "react";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Settled } from "@/ui/Settled";

type QueryCardProps<Data, Entry> = {
  title: string;
  description?: string;
  query: UseQueryResult<Data>;
  errorText: string;
  /** Counted behind the title. */
  counts?: boolean;
  list: (data: Data) => readonly Entry[];
  empty: string;
  row: (entry: Entry) => ReactElement;
  /** Below the list, also while it is loading. */
  children?: ReactNode;
};

/** A list with its heading and a button that reads it anew. */
export function QueryCard<Data, Entry>(props: QueryCardProps<Data, Entry>) {
  const { title, description, query, errorText, counts, list, empty, row, children } = props;
  // There is no count before data has arrived; an empty list then gives (0).
  const count = counts && query.data !== undefined ? ` (${list(query.data).length})` : "";
  return (
    <Card title={title + count} description={description} right={<RefreshButton query={query} />}>
      <QueryView query={query} errorText={errorText}>
        {(data) => <Rows list={list(data)} empty={empty} row={row} />}
      </QueryView>
      {children}
    </Card>
  );
}

type RowsProps<Entry> = {
  list: readonly Entry[];
  empty: string;
  row: (entry: Entry) => ReactElement;
};

export function Rows<Entry>({ list, empty, row }: RowsProps<Entry>) {
  // An empty list ends here, so Settled gets at least one id.
  if (!list.length) return <AdminEmpty>{empty}</AdminEmpty>;
  // The keys that row sets on its elements become the ids for Settled, so row must give each
  // element a key of its own.
  const rows = list.map(row);
  return (
    <Settled ids={rows.map(({ key }) => key)}>
      {Children.map(rows, (each) => (
        <QuietBoundary>{each}</QuietBoundary>
      ))}
    </Settled>
  );
}
