import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { shareMessages } from "@/kit/chat/shareMessages";
import { untilInFront } from "@/platform/whileInFront";
import { usePageQuery } from "@/ui/usePageQuery";
import { changeInInbox } from "../inboxCache";
import { fetchThread, threadQuery } from "../queries";
import { useChanged } from "./changes";

/** A conversation's thread, read again and again while its page is in front. */
export function useThread(conversationId: string, viewerId: string) {
  const query = usePageQuery({
    ...threadQuery(conversationId),
    // A read tells the writer "Seen", and a locked phone reads as well, once it finds its connection again.
    queryFn: () => untilInFront().then(() => fetchThread(conversationId)),
    structuralSharing: shareMessages,
  });
  const { data, dataUpdatedAt } = query;
  const client = useQueryClient();

  // The service marks a thread as read when it is asked for. An equal answer is the same object as before, so its time
  // tells that it has arrived.
  useEffect(() => {
    if (dataUpdatedAt) changeInInbox(client, viewerId, conversationId, { unread_count: 0 });
  }, [client, conversationId, viewerId, dataUpdatedAt]);

  return { query, thread: useChanged(conversationId, data) };
}
