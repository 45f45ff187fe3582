/*
 * Reads shared lists from records and brings cached ones in line when the player's membership
 * changes. The cache is changed first and refreshed afterwards.
 */
import type { Query, QueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { SharedList, SharedListDetail } from "@/api/records/lists";
import { recordOf, recordReader, text } from "@/lib/recordReader";

export const readSharedList = recordReader<SharedList>({
  name: text,
  owner: recordOf(recordReader<NonNullable<SharedList["owner"]>>({ username: text })),
});

/** After the player has joined or left a list: its page and its conversation show it at once. */
export function showMembership(client: QueryClient, listId: Id, isMember: boolean) {
  // The id is made a string because the query cache takes 5 and "5" for different keys.
  const page = { queryKey: ["shared-list", String(listId)] as const };
  changeCached<SharedListDetail>(client, page, (list) => ({ ...list, isMember }));
  // Matches on the first part of the key alone, so the lists of every cached conversation are
  // changed, whatever follows in their keys.
  const panes = {
    predicate: ({ queryKey }: Query) => queryKey[0] === "conversation-shared-lists",
  };
  changeCached<SharedList[]>(client, panes, (lists) =>
    lists.map((list) => (String(list.id) === String(listId) ? { ...list, isMember } : list)),
  );
  refreshAll(client);
}
