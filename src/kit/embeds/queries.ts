import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { knownBefore } from "@/api/lostAnswers";
import { getMessagesInboxQueryKey, INBOX_REFETCH_INTERVAL_MS } from "@/api/messageKeys";
import type { MessageEmbedPayload } from "@/api/records/embeds";
import type { Conversation } from "@/api/records/messages";
import { messagesApi, socialApi } from "@/api/registry";
import { asRecord, listFrom, recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { type Person, readPerson } from "../people/userSearch";
import { readConversation } from "./readConversation";
import type { Recipient } from "./recipients";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "picker-following": [userId: string | undefined];
  }
}

export const followedPlayersQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: ["picker-following", userId],
    queryFn: async () => {
      const players: Person[] = await socialApi.following(String(userId));
      return listFrom(players).map(readPerson);
    },
    enabled: !!userId,
    staleTime: 300_000,
  });

export async function fetchInbox() {
  const inbox = recordFrom(await messagesApi.conversations());
  return { ...inbox, conversations: listFrom(inbox.conversations).map(readConversation) };
}

export const conversationsQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: getMessagesInboxQueryKey(userId),
    queryFn: fetchInbox,
    enabled: !!userId,
    staleTime: INBOX_REFETCH_INTERVAL_MS,
    gcTime: 600_000,
  });

/** What is sent: a ready card, or one that is made for a known conversation. Without either, the chat just opens. */
export type Delivery = {
  payload?: MessageEmbedPayload;
  preparePayload?: (conversationId: Id) => Promise<MessageEmbedPayload | null | undefined>;
};

async function openDirect(userId: Id, payload?: MessageEmbedPayload) {
  const response = await messagesApi.getOrCreateDirect(userId, payload);
  return asRecord(response as { conversation?: Conversation })?.conversation?.id;
}

/** Resolves to the conversation's id, if the service has told it. */
async function deliver(to: Recipient, { payload, preparePayload }: Delivery) {
  if (!preparePayload) {
    if (to.kind === "user") return openDirect(to.id, payload);
    if (payload) await messagesApi.sendMessage(to.id, payload);
    return to.id;
  }
  const conversationId = to.kind === "user" ? await openDirect(to.id) : to.id;
  const prepared = conversationId && (await preparePayload(conversationId));
  if (!prepared) throw new Error("Could not prepare the share.");
  await messagesApi.sendMessage(conversationId, prepared);
  return conversationId;
}

const isWith =
  ({ kind, id }: Recipient) =>
  (conversation: Conversation) =>
    isSameId(kind === "squad" ? conversation.id : conversation.partner?.user_id, id);

/**
 * Looks for what was sent at the end of its conversation. Reading the conversation itself would mark it as read, though
 * nobody has opened it.
 */
async function findDelivery(to: Recipient, before: Conversation | undefined, viewerId?: string) {
  const now = (await fetchInbox()).conversations.find(isWith(to));
  if (!now?.last_message || now.last_message_at === before?.last_message_at) return undefined;
  if (now.last_message.sender_user_id !== viewerId) throw new Error("Somebody has written since");
  return now.id;
}

/** Sends to one recipient at a time, even if the sheet was closed and opened again meanwhile. */
export function useDelivery(delivery: Delivery) {
  const client = useQueryClient();
  const viewerId = useAuth().user?.id;
  return useWrite({
    name: "send-to-message",
    nowOrNever: true,
    failureTitle: "Could not send",
    mutationFn: (to: Recipient) => deliver(to, delivery),
    // Another card to the same recipient is another message.
    identity: (to) => [to, delivery.payload ?? delivery.preparePayload],
    recover(to) {
      const inbox = client.getQueryState(conversationsQuery(viewerId).queryKey);
      const known = knownBefore(inbox)?.conversations;
      return async () => {
        if (!known) throw new Error("Nothing is known of the time before");
        return findDelivery(to, known.find(isWith(to)), viewerId);
      };
    },
    onSuccess: () => refreshAll(client),
  });
}
