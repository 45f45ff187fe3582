import { type QueryClient, replaceEqualDeep } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { getMessagesInboxQueryKey } from "@/api/messageKeys";
import type { Conversation, ConversationInbox } from "@/api/records/messages";
import { inboxBadgeQuery } from "@/shell/notifications";

type ViewerId = string | undefined;

/** Changes one conversation in the inbox, and in the top bar's own copy of it, so that both show the same count. */
export function changeInInbox(
  client: QueryClient,
  viewerId: ViewerId,
  conversationId: string,
  changes: Partial<Conversation>,
) {
  const changed = (inbox: ConversationInbox): ConversationInbox => ({
    ...inbox,
    conversations: inbox.conversations?.map((each) =>
      String(each.id) === conversationId ? { ...each, ...changes } : each,
    ),
  });
  for (const queryKey of [getMessagesInboxQueryKey(viewerId), inboxBadgeQuery(viewerId).queryKey]) {
    changeCached<ConversationInbox>(client, { queryKey }, (inbox) =>
      replaceEqualDeep(inbox, changed(inbox)),
    );
  }
}

/** Also while a conversation lies over it, so that it is right on return. */
export const refreshInbox = (client: QueryClient, viewerId: ViewerId) =>
  void client.invalidateQueries({
    queryKey: getMessagesInboxQueryKey(viewerId),
    refetchType: "all",
  });
