import { replaceEqualDeep, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { usePageQuery } from "@/ui/usePageQuery";
import { changeInInbox } from "../inboxCache";
import { type Thread, threadQuery } from "../queries";
import { useChanged } from "./changes";

/**
 * Keeps a message's object as long as it says the same, even when it has moved up because the oldest one dropped out.
 * Otherwise each new message would draw all the others anew.
 */
function shareMessages(before: unknown, answer: unknown) {
  const [old, fresh] = [before as Thread | undefined, answer as Thread];
  if (!old) return fresh;
  const shared = replaceEqualDeep(old, fresh);
  if (shared.messages === old.messages) return shared;
  const known = new Map(old.messages.map((message) => [message.id, message]));
  const messages = fresh.messages.map((each) => replaceEqualDeep(known.get(each.id), each));
  return { ...shared, messages };
}

/** A conversation's thread, read again and again while its page is in front. */
export function useThread(conversationId: string, viewerId: string) {
  const query = usePageQuery({
    ...threadQuery(conversationId),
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
