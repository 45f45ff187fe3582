import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { ApiError } from "@/api/client";
import type {
  SharedList,
  SharedListDetail,
  SharedListItem,
  SharedListMember,
} from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { readSharedList, showMembership } from "@/kit/lists/sharedLists";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "shared-lists": [];
    "shared-list": [id: string];
  }
}

/** Those that the player has joined. */
export const sharedListsQuery = queryOptions({
  queryKey: ["shared-lists"],
  queryFn: async () =>
    recordsIn(recordFrom(await songsApi.sharedLists()).sharedLists).map(readSharedList),
});

const readList = recordReader<SharedListDetail>({
  name: text,
  owner: recordOf(recordReader<NonNullable<SharedList["owner"]>>({ username: text, avatar: text })),
  members: listOf(
    recordReader<SharedListMember>({
      userId: text,
      username: text,
      avatar: text,
      items: listOf(recordReader({})),
    }),
  ),
  items: listOf(recordReader<SharedListItem>({})),
});

/** Null for a list that doesn't exist. */
export const sharedListQuery = (id: string) =>
  queryOptions({
    queryKey: ["shared-list", id],
    queryFn: async () => {
      try {
        return readList(recordFrom(await songsApi.sharedListDetail(id)));
      } catch (problem) {
        if (problem instanceof ApiError && problem.status === 404) return null;
        throw problem;
      }
    },
  });

/** Joins the list, or leaves it. */
export function useMembership(id: string) {
  const client = useQueryClient();
  return useWrite({
    name: "shared-list-membership",
    item: id,
    mutationFn: (joins: boolean) =>
      joins ? songsApi.joinSharedList(id) : songsApi.leaveSharedList(id),
    onSuccess(_, isMember) {
      showMembership(client, id, isMember);
      if (!isMember) {
        changeCached<SharedList[]>(client, sharedListsQuery, (lists) =>
          lists.filter((list) => String(list.id) !== id),
        );
      }
      void client.invalidateQueries(sharedListsQuery);
    },
  });
}
