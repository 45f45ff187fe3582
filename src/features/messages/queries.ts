import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { knownBefore, readPresent } from "@/api/lostAnswers";
import {
  getConversationQueryKey,
  INBOX_REFETCH_INTERVAL_MS,
  INITIAL_MESSAGE_LIMIT,
  THREAD_REFETCH_INTERVAL_MS,
} from "@/api/messageKeys";
import type { EmbedRecords } from "@/api/records/embeds";
import type {
  Message,
  MessageReaction,
  PinnedMessageRef,
  ReadReceipt,
} from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import { conversationsQuery } from "@/kit/embeds/queries";
import { readConversation } from "@/kit/embeds/readConversation";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";

const readReaction = recordReader<MessageReaction>({ key: text });
const readPin = recordReader<PinnedMessageRef>({
  message_id: text,
  sender_username: text,
  message_type: text,
  content: text,
});
const readReceipt = recordReader<ReadReceipt>({
  user_id: text,
  username: text,
  last_read_message_id: text,
});

/** The cards clean their own records. */
const cards: Record<keyof EmbedRecords, typeof untouched> = {
  share: untouched,
  challenge_card: untouched,
  list_share: untouched,
  link_share: untouched,
  note_thread: untouched,
};

const readSender = recordReader<Message["sender"]>({ id: text, username: text, avatar: text });

const readFields = recordReader<Message>({
  ...cards,
  id: text,
  message_type: text,
  content: text,
  sender: recordOf(readSender),
  reply_to: recordOf(
    recordReader<NonNullable<Message["reply_to"]>>({
      messageId: text,
      senderUsername: text,
      messageType: text,
      previewText: text,
    }),
  ),
  reactions: listOf(readReaction),
  viewer_reaction: text,
  image: recordOf(recordReader<NonNullable<Message["image"]>>({ url: text })),
});

/** A message without a sender is shown as somebody's, nobody knows whose. */
const readMessage = (message: Message): Message => {
  const read = readFields(message);
  return {
    ...read,
    sender: read.sender ?? { id: "" },
    reactions: read.reactions ?? [],
    viewer_reaction: read.viewer_reaction ?? "",
  };
};

export const readPins = (pins: PinnedMessageRef[] | null | undefined) =>
  recordsIn(pins).map(readPin);

/** Opened again soon, it shows what is cached, unless something has been done since. */
export const inboxQuery = (viewerId: string | undefined) =>
  queryOptions({
    ...conversationsQuery(viewerId),
    refetchInterval: INBOX_REFETCH_INTERVAL_MS,
    refetchOnMount: true,
  });

/** Reads a thread past the cache, to see whether a write has taken effect. */
export async function fetchThread(conversationId: string) {
  const thread = recordFrom(
    await messagesApi.conversation(conversationId, { limit: INITIAL_MESSAGE_LIMIT }),
  );
  return {
    ...thread,
    conversation: readConversation(recordFrom(thread.conversation)),
    // Without an id it would pass for another one that has none, too.
    messages: listFrom(thread.messages)
      .map(readMessage)
      .filter(({ id }) => !!id),
    read_receipts: recordsIn(thread.read_receipts).map(readReceipt),
    pinned_messages: readPins(thread.pinned_messages),
  };
}

export type Thread = Awaited<ReturnType<typeof fetchThread>>;

export const threadQuery = (conversationId: string) =>
  queryOptions({
    queryKey: getConversationQueryKey(conversationId),
    queryFn: () => fetchThread(conversationId),
    enabled: !!conversationId,
    staleTime: 10_000,
    refetchInterval: THREAD_REFETCH_INTERVAL_MS,
    refetchOnMount: true,
  });

/**
 * The thread as it is before something is sent: what is sent will be known by what is new then. If it isn't loaded, the
 * page may be reading it already, and whichever read ends first will do. That of the press fails at once.
 */
export async function threadBefore(client: QueryClient, conversationId: string) {
  const query = threadQuery(conversationId);
  const known = knownBefore(client.getQueryState(query.queryKey));
  if (known) return known;
  const page = client.getQueryCache().find<Thread>(query);
  const running = page?.state.fetchStatus === "fetching" ? page.promise : undefined;
  const now = readPresent(client, query);
  return Promise.race([now, running?.catch(() => now) ?? now]);
}

/**
 * Called before a conversation opens from its row, so that the thread is there by then. What the row counts as unread may
 * have come since the thread was last read, however short ago.
 */
export function prefetchConversationForIntent(
  client: QueryClient,
  conversationId: string,
  hasUnread: boolean,
) {
  if (!conversationId) return;
  const thread = threadQuery(conversationId);
  void client.prefetchQuery(hasUnread ? { ...thread, staleTime: 0 } : thread);
}
