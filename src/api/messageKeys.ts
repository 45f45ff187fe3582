declare module "@/api/queryKeys" {
  interface QueryKeys {
    messages:
      | [part: "inbox" | "conversation" | "squad" | "story", id: string]
      | [part: "conversation", id: string, about: "typing"]
      | [part: "highlights"];
  }
}

export const INBOX_REFETCH_INTERVAL_MS = 30_000;
export const THREAD_REFETCH_INTERVAL_MS = 8_000;
export const INITIAL_MESSAGE_LIMIT = 30;

export const getMessagesInboxQueryKey = (userId?: string | null) =>
  ["messages", "inbox", userId || "guest"] as const;

/** Also the beginning of the key of who is typing there. */
export const getConversationQueryKey = (conversationId: string) =>
  ["messages", "conversation", conversationId] as const;

/** The circles of the stories strip. */
export const HIGHLIGHTS_QUERY_KEY = ["messages", "highlights"] as const;
