/*
 * Reads the broadcasts that a session can be tied to, and creates the session. `broadcastsQuery`
 * feeds the list in the sheet. `useGoLive` turns the draft into a request through `sessionOf`,
 * refreshes the cache on success and then tells the sheet which draft went out. For a request
 * whose outcome is unclear, it can compare the live directory from before with a fresh one.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import { lookForNew } from "@/api/lostAnswers";
import type { LiveDirectoryEntry, LiveSession } from "@/api/records/live";
import type { YoutubeBroadcast } from "@/api/records/youtube";
import { liveApi, youtubeApi } from "@/api/registry";
import { isLive } from "@/kit/live/liveSession";
import { recordReader, text } from "@/lib/recordReader";
import { itemFrom, recordFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { directoryQuery, fetchDirectory } from "../directory/queries";
import { emptyDraft, type LiveDraft, sessionOf } from "./liveDraft";

/**
 * Adds the key to the app's typed list of query keys; the empty tuple means that it takes no
 * parameters.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "youtube-broadcasts": [];
  }
}

const readBroadcast = recordReader<YoutubeBroadcast>({
  title: text,
  stream_url: text,
  life_cycle_status: text,
});

/** The streams of the player's linked channel that run or are planned. */
export const broadcastsQuery = queryOptions({
  queryKey: ["youtube-broadcasts"],
  // The list sits in the `broadcasts` field of the answer, and each record is passed through
  // `readBroadcast`.
  queryFn: async () =>
    recordsIn(recordFrom(await youtubeApi.broadcasts()).broadcasts).map(readBroadcast),
  staleTime: 30_000,
  meta: { follows: "nothing" },
});

/**
 * Leaves out entries without a session or an id. Writing the id again narrows its type, so the
 * result is known to have one.
 */
const sessionsIn = (entries: readonly LiveDirectoryEntry[]) =>
  entries.flatMap(({ session }) => (session?.id ? [{ ...session, id: session.id }] : []));

export function useGoLive(onStarted: (draft: LiveDraft) => void) {
  const cache = useQueryClient();
  const { user } = useAuth();
  return useMake({
    name: "go-live",
    // Compared by identity: a title typed and deleted again is a different object and still counts
    // as new.
    isNew: (draft) => draft !== emptyDraft,
    // Nobody should be on air by surprise, hours later.
    nowOrNever: true,
    mutationFn: async (draft: LiveDraft): Promise<LiveSession> =>
      itemFrom(recordFrom(await liveApi.createSession(sessionOf(draft))).session),
    // Only a live session hosted by this user can be the one just asked for. If the directory was
    // never loaded, `known` is undefined, which differs from an empty list: nothing is known about
    // what was there before.
    recover() {
      const known = cache.getQueryData(directoryQuery.queryKey);
      return lookForNew(
        known && sessionsIn(known),
        async () => sessionsIn(await fetchDirectory()),
        (session) => isLive(session) && String(session.host_user_id) === String(user?.id),
      );
    },
    // `draft` is the same object that was passed to the mutation, which the sheet relies on when
    // it compares it with the current one.
    onSuccess(_, draft) {
      refreshAll(cache);
      onStarted(draft);
    },
    failureTitle: "Failed to create session",
  });
}
