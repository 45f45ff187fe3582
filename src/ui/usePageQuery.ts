import { type QueryKey, type UseQueryOptions, useQuery } from "@tanstack/react-query";
import { useIsInFront } from "./InFront";

/**
 * For queries that poll, and for pages that stay mounted once visited. Pauses while the page is covered or the app is in
 * the background. On return a poll refetches at once, anything else only when it is stale.
 */
export function usePageQuery<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
) {
  const onReturn = options.refetchInterval ? ("always" as const) : true;
  return useQuery({
    refetchOnMount: onReturn,
    refetchOnWindowFocus: onReturn === "always" && onReturn,
    ...options,
    subscribed: useIsInFront(),
  });
}
