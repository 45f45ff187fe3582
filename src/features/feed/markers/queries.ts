import { queryOptions } from "@tanstack/react-query";
import type { LiveSessionSummary } from "@/api/records/social";
import { liveApi } from "@/api/registry";

type LiveSession = { summary?: LiveSessionSummary | null };

/** The record that the session's live room shows as well: whatever a post adds to it stays out of the cache. */
export const liveSessionQuery = (id: string) =>
  queryOptions({
    queryKey: ["live-session", id],
    queryFn: () => liveApi.session(id) as Promise<LiveSession>,
    staleTime: 300_000,
  });
