import type { QueryClient } from "@tanstack/react-query";
import { messagesApi } from "./registry";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    messages: [part: "inbox" | "conversation", id: string];
  }
}

export const INBOX_REFETCH_INTERVAL_MS = 30_000;
export const THREAD_REFETCH_INTERVAL_MS = 8_000;
export const INITIAL_MESSAGE_LIMIT = 30;

export const getMessagesInboxQueryKey = (userId?: string | null) =>
  ["messages", "inbox", userId || "guest"] as const;

export const getConversationQueryKey = (conversationId: string) =>
  ["messages", "conversation", conversationId] as const;

/** Called when a conversation's row is touched, so that the thread is loaded by the time it opens. */
export function prefetchConversationForIntent(intent: {
  queryClient: QueryClient;
  conversationId?: string | null;
}) {
  const { queryClient, conversationId } = intent;
  if (!conversationId) return;
  void queryClient.prefetchQuery({
    queryKey: getConversationQueryKey(conversationId),
    queryFn: () => messagesApi.conversation(conversationId, { limit: INITIAL_MESSAGE_LIMIT }),
    staleTime: 10_000,
  });
}
