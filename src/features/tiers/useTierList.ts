import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { usePageQuery } from "@/ui/usePageQuery";
import type { TierPlace } from "./place";
import { tiersQuery } from "./queries";

type Neighbours = { previous?: number; next?: number };

/** The tier list on show. Once it is there, those of the levels before and after it are fetched as well. */
export function useTierList(
  place: TierPlace | undefined,
  { previous, next }: Neighbours,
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
  return list;
}
