import type { QueryKey, UseQueryOptions } from "@tanstack/react-query";
import { dayKeyOf } from "@/lib/time/days";
import { useDay } from "./useDay";
import { usePageQuery } from "./usePageQuery";

type Holder<Data> = { state: { data?: Data; dataUpdatedAt: number } };

const isOfFormerDay = (_: unknown, fetchedAt: number, now: number) =>
  dayKeyOf(fetchedAt) !== dayKeyOf(now);

/**
 * Like `usePageQuery`, for what changes with the day: a page left open overnight reads it again. `isOutdated` is for
 * answers that follow another calendar than the phone's.
 */
export function useDailyQuery<Data, Shown = Data, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Data, Error, Shown, Key>,
  isOutdated: (data: Data, fetchedAt: number, now: number) => boolean = isOfFormerDay,
) {
  // Whether to poll is decided anew when the page draws.
  useDay();
  const isDue = ({ state: { data, dataUpdatedAt } }: Holder<Data>) =>
    !!data && isOutdated(data, dataUpdatedAt, Date.now());
  return usePageQuery({
    ...options,
    // It polls only until the new day is there, so a return alone is no reason to ask.
    refetchOnMount: true,
    refetchOnWindowFocus: (holder) => !holder.state.data || isDue(holder),
    refetchInterval: (holder) => isDue(holder) && 30_000,
  });
}
