import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { MessageEmbedPayload } from "@/api/records/embeds";
import type { Conversation } from "@/api/records/messages";
import { authApi, messagesApi, socialApi } from "@/api/registry";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import type { Person, Recipient } from "./recipients";

export const followedPlayersQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: ["picker-following", userId],
    queryFn: async (): Promise<Person[]> => listFrom(await socialApi.following(String(userId))),
    enabled: !!userId,
    staleTime: 300_000,
  });

export const conversationsQuery = (userId: string | undefined) =>
  queryOptions({
    queryKey: ["messages-inbox", userId],
    queryFn: async () => {
      const inbox = recordFrom(await messagesApi.conversations());
      return { ...inbox, conversations: recordsIn(inbox.conversations) };
    },
    enabled: !!userId,
    staleTime: 60_000,
  });

export const playerSearchQuery = (term: string) =>
  queryOptions({
    queryKey: ["user-search", term],
    queryFn: async () => listFrom((await authApi.searchUsers(term)) as Person[]),
    enabled: term.length >= 2,
    staleTime: 10_000,
  });

/** What is sent: a ready card, or one that can only be made for a known conversation. Neither only opens it. */
export type Delivery = {
  payload?: MessageEmbedPayload;
  preparePayload?: (conversationId: Id) => Promise<MessageEmbedPayload | null | undefined>;
};

async function openDirect(userId: Id, payload?: MessageEmbedPayload) {
  const answer = await messagesApi.getOrCreateDirect(userId, payload);
  return (answer as { conversation?: Conversation } | undefined)?.conversation?.id;
}

/** Answers with the conversation's id, as far as the service has told it. */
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

/** Sends to one recipient at a time, also when the sheet was closed over the last one and opened again. */
export const useDelivery = (delivery: Delivery) =>
  useWrite({
    name: "send-to-message",
    failureTitle: "Could not send",
    mutationFn: (to: Recipient) => deliver(to, delivery),
  });
