import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { isShut } from "@/api/client";
import { instagramStatusQuery } from "@/kit/channels/queries";
import { shareMessages } from "@/kit/chat/shareMessages";
import { untilInFront } from "@/platform/whileInFront";
import { usePageQuery } from "@/ui/usePageQuery";
import { useChanged } from "./changes";
import { fetchInstagramThread, instagramThreadQuery, showInstagramRead } from "./queries";

/** A customer's conversation, read again and again, but only while its page is in front. */
export function useInstagramThread(threadId: string) {
  const query = usePageQuery({
    ...instagramThreadQuery(threadId),
    // A read counts for all administrators, and a locked phone reads as well, once it finds its connection again.
    queryFn: () => untilInFront().then(() => fetchInstagramThread(threadId)),
    structuralSharing: shareMessages,
  });
  // Once the account has been disconnected, its conversations are nobody's business any more.
  const isGone = isShut(query.error);
  const data = isGone ? undefined : query.data;
  const client = useQueryClient();
  useEffect(() => {
    // Or the inbox below would still show the account's list on return.
    if (isGone) void client.invalidateQueries({ queryKey: instagramStatusQuery.queryKey });
  }, [client, isGone]);
  const loadedId = data?.thread.id;
  useEffect(() => {
    if (loadedId) showInstagramRead(client, loadedId);
  }, [client, loadedId]);
  return { query, stored: data, conversation: useChanged(threadId, data) };
}
