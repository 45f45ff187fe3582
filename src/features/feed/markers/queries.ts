import { queryOptions } from "@tanstack/react-query";
import type { LiveSessionSummary } from "@/api/records/social";
import { liveApi } from "@/api/registry";
import { readLiveSession } from "@/kit/posts/markerRecords";
import { asRecord, recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "live-session": [id: string];
  }
}

type LiveSession = { summary?: LiveSessionSummary | null };

function summaryOf({ summary }: LiveSession) {
  const record = asRecord(summary);
  return record && readLiveSession(record);
}

/** The session's live room shows more of this record, so it is cached as it came. */
export const liveSessionQuery = (id: string) =>
  queryOptions({
    queryKey: ["live-session", id],
    queryFn: async () => recordFrom((await liveApi.session(id)) as LiveSession),
    select: summaryOf,
    staleTime: 300_000,
  });
