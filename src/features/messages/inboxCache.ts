/*
 * Keeps the cached conversation inbox in step with changes made elsewhere in the feature. Editing
 * one conversation and removing one both go through a helper that rewrites two cache entries,
 * while a refresh marks the inbox key stale and lets the query client fetch again.
 */
import { type QueryClient, replaceEqualDeep } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { getMessagesInboxQueryKey } from "@/api/messageKeys";
import type { Conversation, ConversationInbox } from "@/api/records/messages";
import { inboxBadgeQuery } from "@/shell/notifications";

type ViewerId = string | undefined;

/** Changes the inbox and the top bar's own copy of it, so that both show the same count. */
function changeInbox(
  client: QueryClient,
  viewerId: ViewerId,
  change: (conversations: Conversation[]) => Conversation[],
) {
  // An inbox without a conversation list stays without one, since `change` runs only on a list
  // that is there.
  const changed = (inbox: ConversationInbox): ConversationInbox => ({
    ...inbox,
    conversations: inbox.conversations && change(inbox.conversations),
  });
  for (const queryKey of [getMessagesInboxQueryKey(viewerId), inboxBadgeQuery(viewerId).queryKey]) {
    // replaceEqualDeep keeps the old object for each part that came out equal, so rows the change
    // didn't touch keep their identity.
    changeCached<ConversationInbox>(client, { queryKey }, (inbox) =>
      replaceEqualDeep(inbox, changed(inbox)),
    );
  }
}

/**
 * Ids are compared as text, so a numeric id 12 matches "12". An id that isn't in the list changes
 * no row.
 */
export const changeInInbox = (
  client: QueryClient,
  viewerId: ViewerId,
  conversationId: string,
  changes: Partial<Conversation>,
) =>
  changeInbox(client, viewerId, (all) =>
    all.map((each) => (String(each.id) === conversationId ? { ...each, ...changes } : each)),
  );

export const removeFromInbox = (client: QueryClient, viewerId: ViewerId, conversationId: string) =>
  changeInbox(client, viewerId, (all) => all.filter(({ id }) => String(id) !== conversationId));

/** Even under an open conversation, so that it is right on return. */
export const refreshInbox = (client: QueryClient, viewerId: ViewerId) =>
  void client.invalidateQueries({
    queryKey: getMessagesInboxQueryKey(viewerId),
    refetchType: "all",
  });
