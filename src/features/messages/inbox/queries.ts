/*
 * Holds the two writes of the inbox, pinning a conversation and creating a squad. A pin is shown
 * in the cached list at once and undone if it fails. A squad has no row to show beforehand, so its
 * success is followed by a refresh, and a recovery looks for it in the inbox.
 */
import { useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import { lookForNew } from "@/api/lostAnswers";
import { messagesApi } from "@/api/registry";
import { fetchInbox } from "@/kit/embeds/queries";
import { useMake } from "@/shell/useMake";
import { useWrite } from "@/ui/useWrite";
import { changeInInbox, refreshInbox } from "../inboxCache";
import { inboxQuery } from "../queries";

type PinChange = { id: string; pinned: boolean };

/** A failure only takes the mark back. */
export function usePinConversation(viewerId: string | undefined) {
  const client = useQueryClient();
  return useWrite({
    name: "pin-conversation",
    // Names the conversation that a change belongs to, so writes can be told apart by id.
    item: ({ id }: PinChange) => id,
    queued: true,
    mutationFn: ({ id, pinned }) => messagesApi.pinConversation(id, pinned),
    // Marks the row before the service answers and returns the way back. Undoing sets the opposite
    // of what was asked: a failed pin ends as not pinned.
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
  return useMake({
    name: "create-squad",
    failureTitle: "Could not create the squad",
    nowOrNever: true,
    mutationFn: (title: string) => messagesApi.createSquad({ title }),
    // Takes the conversations known so far from the cache, so that a squad with this title can be
    // told from older ones of the same name. The kind is compared too, since other conversations
    // can bear that title.
    recover(name) {
      const look = lookForNew(
        client.getQueryData(inboxQuery(viewerId).queryKey)?.conversations,
        async () => (await fetchInbox()).conversations,
        ({ kind, title }) => kind === "squad" && title === name,
      );
      // A squad that is found is wrapped as { conversation }, the form in which the dialog reads
      // the answer, so it can open the page in the same way.
      return async () => {
        const conversation = await look();
        return conversation && { conversation };
      };
    },
    // Reports the title as it was sent, which the dialog compares with its draft, and then
    // refreshes the cached data.
    onSuccess(_, title) {
      onCreated(title);
      refreshAll(client);
    },
  });
}
