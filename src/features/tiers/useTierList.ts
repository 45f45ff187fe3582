import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { usePageQuery } from "@/ui/usePageQuery";
import type { TierPlace } from "./place";
import { tiersQuery } from "./queries";

type OtherPlaces = { expected?: TierPlace; previous?: number; next?: number };

/** The tier list on show. Once it is there, those of the levels before and after it are fetched as well. */
export function useTierList(
  place: TierPlace | undefined,
  { expected, previous, next }: OtherPlaces,
  viewer: string | undefined,
) {
  const client = useQueryClient();
  const list = usePageQuery(tiersQuery(place, viewer));
  const mode = place?.mode;
  const loadedAt = list.dataUpdatedAt;
  useEffect(() => {
    if (!mode || !loadedAt) return;
    for (const level of [previous, next]) {
      if (level !== undefined) void client.prefetchQuery(tiersQuery({ mode, level }, viewer));
    }
  }, [client, loadedAt, mode, previous, next, viewer]);
  // Otherwise even the list of the last visit would wait for the levels, and on a slow connection take twice as long.
  useEffect(() => {
    if (expected) void client.prefetchQuery(tiersQuery(expected, viewer));
  }, [client, expected, viewer]);
  return list;
}
