import type { QueryKey, UseQueryOptions } from "@tanstack/react-query";
import { dayKeyOf } from "@/lib/time/days";
import { useDay } from "./useDay";
import { usePageQuery } from "./usePageQuery";

const isOfFormerDay = ({ state }: { state: { dataUpdatedAt: number } }) =>
  dayKeyOf(state.dataUpdatedAt) !== dayKeyOf(Date.now());

/** Like `usePageQuery`, for what changes with the day: a page left open overnight reads it again. */
export function useDailyQuery<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
) {
  // Whether to poll is decided anew when the page draws.
  useDay();
  return usePageQuery({
    ...options,
    // It polls only until the new day is there, so a return alone is no reason to ask.
    refetchOnMount: true,
    refetchOnWindowFocus: isOfFormerDay,
    refetchInterval: (holder) => !!holder.state.data && isOfFormerDay(holder) && 30_000,
  });
}
