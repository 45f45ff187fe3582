/*
 * Asks every four seconds who is typing in a conversation while it is active, and tells the
 * service when the viewer types. The two directions share nothing but the conversation's id.
 */
import { queryOptions } from "@tanstack/react-query";
import { useRef } from "react";
import type { TypingUser } from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { usePageQuery } from "@/ui/usePageQuery";

const TYPING_REFETCH_INTERVAL_MS = 4_000;
const TYPING_SIGNAL_THROTTLE_MS = 3_500;

const readTypist = recordReader<TypingUser>({ user_id: text, username: text });

const typingQuery = (conversationId: string, active: boolean) =>
  queryOptions({
    queryKey: ["messages", "conversation", conversationId, "typing"],
    queryFn: async () =>
      recordsIn(recordFrom(await messagesApi.typing(conversationId)).typing).map(readTypist),
    enabled: !!conversationId && active,
    staleTime: 1_000,
    refetchInterval: TYPING_REFETCH_INTERVAL_MS,
    refetchOnWindowFocus: false,
  });

/** Who else is writing in a conversation, and a signal for the others that the viewer is. */
export function useTypingIndicator(conversationId: string, viewerId?: string, active = true) {
  const { data = [] } = usePageQuery(typingQuery(conversationId, active));
  const signalledAt = useRef(0);
  return {
    typingUsers: data.filter(({ user_id }) => user_id !== viewerId),
    emitTyping() {
      const now = Date.now();
      // Keystrokes may call this freely. After a signal at 10,000 ms, one at 13,499 is dropped and
      // one at 13,500 goes out.
      if (!conversationId || now - signalledAt.current < TYPING_SIGNAL_THROTTLE_MS) return;
      // Set before the answer, so that typing on doesn't send a second signal meanwhile. A failure
      // resets it, and the next keystroke tries again.
      signalledAt.current = now;
      messagesApi.sendTyping(conversationId).catch(() => {
        signalledAt.current = 0;
      });
    },
  };
}
