import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import { lookForNew } from "@/api/lostAnswers";
import { INBOX_REFETCH_INTERVAL_MS } from "@/api/messageKeys";
import { instagramApi, messagesApi } from "@/api/registry";
import { fetchInbox } from "@/kit/embeds/queries";
import { recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { changeInInbox, refreshInbox } from "../inboxCache";
import { inboxQuery } from "../queries";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    instagram: [part: "threads"];
  }
}

/** The venue's Instagram inbox. */
const INSTAGRAM_THREADS_QUERY_KEY = ["instagram", "threads"] as const;

export const instagramThreadsQuery = queryOptions({
  queryKey: INSTAGRAM_THREADS_QUERY_KEY,
  queryFn: async () => recordFrom(await instagramApi.threads()),
  staleTime: INBOX_REFETCH_INTERVAL_MS,
  refetchInterval: INBOX_REFETCH_INTERVAL_MS,
});

type PinChange = { id: string; pinned: boolean };

/** A failure only takes the mark back. */
export function usePinConversation(viewerId: string | undefined) {
  const client = useQueryClient();
  return useWrite({
    name: "pin-conversation",
    item: ({ id }: PinChange) => id,
    queued: true,
    mutationFn: ({ id, pinned }) => messagesApi.pinConversation(id, pinned),
    onPress({ id, pinned }) {
      const mark = (is_pinned: boolean) => changeInInbox(client, viewerId, id, { is_pinned });
      mark(pinned);
      return () => mark(!pinned);
    },
    // The service moves the row.
    onSuccess: () => refreshInbox(client, viewerId),
  }).write;
}

export function useCreateSquad(viewerId: string | undefined, onCreated: (title: string) => void) {
  const client = useQueryClient();
  return useWrite({
    name: "create-squad",
    failureTitle: "Could not create the squad",
    mutationFn: (title: string) => messagesApi.createSquad({ title }),
    recover(name) {
      const look = lookForNew(
        client.getQueryData(inboxQuery(viewerId).queryKey)?.conversations,
        async () => (await fetchInbox()).conversations,
        ({ kind, title }) => kind === "squad" && title === name,
      );
      return async () => {
        const conversation = await look();
        return conversation && { conversation };
      };
    },
    onSuccess(_, title) {
      onCreated(title);
      refreshAll(client);
    },
  });
}
