import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { YoutubeBroadcast } from "@/api/records/youtube";
import { liveApi, youtubeApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { type LiveDraft, sessionOf } from "./liveDraft";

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
  queryFn: async () =>
    recordsIn(recordFrom(await youtubeApi.broadcasts()).broadcasts).map(readBroadcast),
  staleTime: 30_000,
  meta: { follows: "nothing" },
});

export function useGoLive(onStarted: (draft: LiveDraft) => void) {
  const cache = useQueryClient();
  const refreshLists = () => void cache.invalidateQueries({ queryKey: ["live-sessions"] });
  return useWrite({
    name: "go-live",
    mutationFn: async (draft: LiveDraft) =>
      recordFrom(recordFrom(await liveApi.createSession(sessionOf(draft))).session),
    onSuccess(_, draft) {
      refreshLists();
      onStarted(draft);
    },
    // After a timeout the session may exist all the same.
    onError: refreshLists,
    failureTitle: "Failed to create session",
  });
}
