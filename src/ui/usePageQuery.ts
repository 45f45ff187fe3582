import { type QueryKey, type UseQueryOptions, useQuery } from "@tanstack/react-query";
import { useIsFocused } from "expo-router";

/**
 * A query of a page that stays mounted once it was visited, or that polls. It rests while the page is covered or the
 * app is in the background. On return a poll asks at once, all else when its answer is out of date.
 */
export function usePageQuery<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
) {
  const onReturn = options.refetchInterval ? ("always" as const) : true;
  return useQuery({
    refetchOnMount: onReturn,
    refetchOnWindowFocus: onReturn === "always" && onReturn,
    ...options,
    subscribed: useIsFocused(),
  });
}
