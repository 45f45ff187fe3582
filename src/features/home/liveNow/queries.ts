import { queryOptions } from "@tanstack/react-query";
import type { LiveDirectoryEntry, LiveHost } from "@/api/records/liveDirectory";
import { liveApi } from "@/api/registry";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { isLive } from "./liveNow";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /** Below the key of all live sessions, so that starting or ending one refreshes the strip. */
    "live-sessions": ["strip"];
  }
}

const readHost = recordReader<LiveHost>({ username: text, nationality: text });

const readEntry = recordReader<LiveDirectoryEntry>({
  session: recordOf(
    recordReader({
      status: text,
      title: text,
      host: recordOf(readHost),
      started_at: text,
      thumbnail_url: text,
    }),
  ),
  host: recordOf(readHost),
  request_counts: recordOf(recordReader({})),
  last_play: recordOf(recordReader({ song_title: text, mode: text, background_url: text })),
});

/** The sessions that run at this moment. */
export const liveNowQuery = () =>
  queryOptions({
    queryKey: ["live-sessions", "strip"],
    queryFn: async () => {
      const { sessions } = recordFrom(await liveApi.sessions({ limit: 6 }));
      return recordsIn(sessions).map(readEntry).filter(isLive);
    },
    refetchInterval: 30_000,
    retry: false,
  });
