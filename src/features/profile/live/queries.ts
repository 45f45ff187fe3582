/*
 * Describes how a player's live profile is fetched, cached and read into the records that LiveTab
 * shows.
 */
import { queryOptions } from "@tanstack/react-query";
import type { EndedSession, LiveProfile, RunningSession } from "@/api/records/live";
import { liveApi } from "@/api/registry";
import { readSession } from "@/kit/live/readLive";
import { readLiveSession } from "@/kit/posts/markerRecords";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "live-profile": [player: string];
  }
}

/**
 * Shared by the running and the ended sessions, so both are read alike.
 */
const session = recordOf(readSession);

/**
 * The readers are nested just as the answer is, so a new nested record needs its reader at the
 * same depth.
 */
const readLiveProfile = recordReader<LiveProfile>({
  active_session: recordOf(
    recordReader<RunningSession>({
      session,
      last_play: recordOf(recordReader({ song_title: text })),
    }),
  ),
  ended_sessions: listOf(
    recordReader<EndedSession>({ session, summary: recordOf(readLiveSession) }),
  ),
});

/**
 * An answer stays fresh for 30 seconds, during which opening the tab again uses the cached one.
 */
export const liveProfileQuery = (player: string) =>
  queryOptions({
    queryKey: ["live-profile", player],
    queryFn: async () => readLiveProfile(recordFrom(await liveApi.profile(player))),
    staleTime: 30_000,
  });
