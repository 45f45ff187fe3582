import { queryOptions } from "@tanstack/react-query";
import { liveApi } from "@/api/registry";
import { isLive } from "@/kit/live/liveSession";
import { readDirectoryEntry } from "@/kit/live/readLive";
import { recordFrom, recordsIn } from "@/lib/records";

/** The sessions that run at this moment. */
export const liveNowQuery = () =>
  queryOptions({
    // Below the key of all live sessions, so that starting or ending one refreshes the strip.
    queryKey: ["live-sessions", "strip"],
    queryFn: async () => {
      const { sessions } = recordFrom(await liveApi.sessions({ limit: 6 }));
      return recordsIn(sessions)
        .map(readDirectoryEntry)
        .filter(({ session }) => isLive(session));
    },
    refetchInterval: 30_000,
    retry: false,
  });
