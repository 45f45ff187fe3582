import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { ErrorLine, ErrorState, LoadingState } from "./states";

type QueryViewProps<T> = {
  query: Pick<UseQueryResult<T>, "data" | "error" | "isPending" | "isFetching" | "refetch">;
  /** For a failure that says nothing of itself. */
  errorText?: string;
  loading?: ReactNode;
  /** In place of the content when there is none: an empty list, unless `isEmpty` says otherwise. */
  empty?: ReactNode;
  isEmpty?: (data: T) => boolean;
  fill?: boolean;
  /** For a page that shows a failed refresh itself, or whose refreshes nobody asks for. */
  quietRefresh?: boolean;
  children: (data: T) => ReactNode;
};

type RefreshFailureProps = Pick<QueryViewProps<never>, "errorText"> & {
  query: Pick<UseQueryResult, "error" | "isFetching" | "refetch">;
};

/** What is loaded stays; above it stands why it isn't the latest. */
export function RefreshFailure({ query, errorText = "Could not load this." }: RefreshFailureProps) {
  if (!query.error) return null;
  return (
    <ErrorLine
      error={query.error}
      fallback={errorText}
      onRetry={() => void query.refetch()}
      busy={query.isFetching}
    />
  );
}

const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

/** What a query has to show: what is loaded stays, so only a failed first load stands alone. */
export function QueryView<T>(props: QueryViewProps<T>) {
  const { query, errorText = "Could not load this.", empty, isEmpty = isEmptyList, fill } = props;
  if (query.data !== undefined) {
    const content = empty !== undefined && isEmpty(query.data) ? empty : props.children(query.data);
    if (!query.error || props.quietRefresh) return content;
    return (
      <>
        <RefreshFailure query={query} errorText={errorText} />
        {content}
      </>
    );
  }
  if (query.error) {
    return (
      <ErrorState
        error={query.error}
        fallback={errorText}
        onRetry={() => void query.refetch()}
        busy={query.isFetching}
        fill={fill}
      />
    );
  }
  return query.isPending ? (props.loading ?? <LoadingState fill={fill} />) : null;
}
