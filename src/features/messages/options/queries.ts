/*
 * Defines what the conversation options fetch: the squad with its members, the hits of a message
 * search and the lists shared in a conversation. Each fetch takes the expected field out of the
 * service's answer and passes its entries through a reader before they reach the cache. The keys
 * hold the conversation's id, so two conversations don't share an entry.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  MessageSearchHit,
  SquadDetail,
  SquadMember,
  SquadMembership,
} from "@/api/records/messages";
import { messagesApi, songsApi } from "@/api/registry";
import { readConversation } from "@/kit/embeds/readConversation";
import { readSharedList } from "@/kit/lists/sharedLists";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

/**
 * Merges these two keys into the shared `QueryKeys` interface, which gives their parts names and
 * types.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "conversation-search": [conversationId: string, term: string];
    "conversation-shared-lists": [conversationId: string];
  }
}

const readUser = recordReader<NonNullable<SquadMember["user"]>>({ username: text, avatar: text });
const readMember = recordReader<SquadMember>({
  user_id: text,
  role: text,
  user: recordOf(readUser),
});
const readMembership = recordReader<SquadMembership>({
  role: text,
  permissions: recordOf(recordReader<NonNullable<SquadMembership["permissions"]>>({})),
});
const readSquad = recordReader<SquadDetail>({
  conversation: recordOf(readConversation),
  viewer_membership: recordOf(readMembership),
});

/**
 * The members are read one by one and put over the spread record. That makes `members` a plain
 * list in `Squad`, so callers can filter and map it without a check.
 */
export async function fetchSquad(conversationId: string) {
  const squad = recordFrom(await messagesApi.squad(conversationId));
  return { ...readSquad(squad), members: listFrom(squad.members).map(readMember) };
}

export type Squad = Awaited<ReturnType<typeof fetchSquad>>;

/**
 * For five seconds a fetched squad counts as fresh, and opening the options again doesn't fetch
 * it. Invalidating the key, as the squad's writes do, overrides that.
 */
export const squadQuery = (conversationId: string) =>
  queryOptions({
    queryKey: ["messages", "squad", conversationId],
    queryFn: () => fetchSquad(conversationId),
    staleTime: 5_000,
  });

const readHit = recordReader<MessageSearchHit>({
  id: text,
  sender_username: text,
  message_type: text,
  content: text,
});

/** `term` is trimmed. */
export const messageSearchQuery = (conversationId: string, term: string) =>
  queryOptions({
    queryKey: ["conversation-search", conversationId, term],
    // Runs for terms of at least two characters, as `enabled` says: `a` asks for nothing, `ab`
    // does.
    queryFn: async () => {
      const answer = await messagesApi.searchConversationMessages(conversationId, term);
      return listFrom(recordFrom(answer).results).map(readHit);
    },
    enabled: term.length >= 2,
  });

export async function fetchSharedLists(conversationId: string) {
  const answer = await songsApi.sharedListsByConversation(conversationId);
  return listFrom(recordFrom(answer).sharedLists).map(readSharedList);
}

/**
 * Stays fresh for a minute, so switching away and back within that time uses the cached lists.
 */
export const sharedListsQuery = (conversationId: string) =>
  queryOptions({
    queryKey: ["conversation-shared-lists", conversationId],
    queryFn: () => fetchSharedLists(conversationId),
    staleTime: 60_000,
  });
