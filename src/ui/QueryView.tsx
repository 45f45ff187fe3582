import { type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { readFailed } from "@/api/cache";
import { space } from "./scale";
import { ErrorLine, ErrorState, ExplainedError, LoadingState } from "./states";

type LoadErrorQuery = Pick<UseQueryResult, "error" | "isPending"> &
  Partial<Pick<UseQueryResult, "errorUpdateCount" | "isPaused">>;

/** The load goes on by itself as soon as the phone is online. */
const offline = new Error("You’re offline, and this hasn’t been loaded yet.");

/** Why the first load has failed, also while it is repeated: each poll would blink the error away for a moment. */
export function useLoadError({ error, isPending, errorUpdateCount, isPaused }: LoadErrorQuery) {
  const [last, setLast] = useState(error);
  if (error && error !== last) setLast(error);
  if (error) return error;
  if (!isPending) return null;
  return isPaused ? offline : errorUpdateCount ? last : null;
}

/** For "Try again". */
export function useRetry({ refetch }: Pick<UseQueryResult, "refetch">) {
  const client = useQueryClient();
  return () => {
    void refetch();
    void readFailed(client);
  };
}

type QueryViewProps<T> = {
  query: Pick<UseQueryResult<T>, "data" | "isFetching" | "refetch"> & LoadErrorQuery;
  /** For errors without a message of their own. */
  errorText?: string;
  /** Says `errorText` whatever the service gives as its reason. */
  plainError?: boolean;
  /** For a whole page: a failed first load has a title, which tells a lost connection from a fault of the service. */
  explained?: boolean;
  loading?: ReactNode;
  /** Shown when there is no content: for an empty list, unless `isEmpty` decides otherwise. */
  empty?: ReactNode;
  isEmpty?: (data: T) => boolean;
  fill?: boolean;
  /** For pages that show a failed refresh themselves, or that refresh unasked. */
  quietRefresh?: boolean;
  /** In a sheet whose content reaches its edges: what is said above the content keeps its distance. */
  atEdges?: boolean;
  children: (data: T) => ReactNode;
};

type RefreshFailureProps = Pick<QueryViewProps<never>, "errorText" | "plainError"> & {
  query: Pick<UseQueryResult, "isFetching" | "refetch"> & LoadErrorQuery;
};

/** Says in a line why the data isn't the latest or, for a part of a good page, why it isn't there. */
export function RefreshFailure(props: RefreshFailureProps) {
  const { query, errorText = "Could not load this.", plainError } = props;
  const error = useLoadError(query);
  const retry = useRetry(query);
  if (!error) return null;
  return (
    <ErrorLine
      error={plainError ? null : error}
      fallback={errorText}
      onRetry={retry}
      busy={query.isFetching}
    />
  );
}

type LoadFailureProps = {
  query: Pick<UseQueryResult, "data" | "isFetching" | "refetch"> & LoadErrorQuery;
  /** Names what is missing. */
  text: string;
};

/** For a block without which its page would say something untrue: tells in its place that it couldn't be loaded. */
export const LoadFailure = ({ query, text }: LoadFailureProps) =>
  query.data === undefined && <RefreshFailure query={query} errorText={text} plainError />;

const margins = { paddingHorizontal: space.l };
const isEmptyList = (data: unknown) => Array.isArray(data) && data.length === 0;

/** Renders a query's state. Loaded data stays on screen, so only a failed first load shows an error alone. */
export function QueryView<T>(props: QueryViewProps<T>) {
  const { query, errorText = "Could not load this.", empty, isEmpty = isEmptyList, fill } = props;
  const error = useLoadError(query);
  const retry = useRetry(query);
  if (query.data !== undefined) {
    const content = empty !== undefined && isEmpty(query.data) ? empty : props.children(query.data);
    const failure = !props.quietRefresh && (
      <RefreshFailure query={query} errorText={errorText} plainError={props.plainError} />
    );
    // Always the same elements, or a failed refresh would mount the content anew and lose what it keeps.
    return (
      <>
        {props.atEdges ? <View style={margins}>{failure}</View> : failure}
        {content}
      </>
    );
  }
  if (error && props.explained) {
    return <ExplainedError error={error} onRetry={retry} busy={query.isFetching} />;
  }
  if (error) {
    return (
      <ErrorState
        error={props.plainError ? null : error}
        fallback={errorText}
        onRetry={retry}
        busy={query.isFetching}
        fill={fill}
      />
    );
  }
  return query.isPending ? (props.loading ?? <LoadingState fill={fill} />) : null;
}
