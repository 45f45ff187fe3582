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
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /** Those that the player has joined. */
    "shared-lists": [];
    "shared-list": [id: string];
  }
}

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
  const { queryKey } = sharedListQuery(id);
  return useWrite({
    name: "shared-list-membership",
    item: id,
    mutationFn: (joins: boolean) =>
      joins ? songsApi.joinSharedList(id) : songsApi.leaveSharedList(id),
    onSuccess(_, joins) {
      changeCached<SharedListDetail>(client, { queryKey }, (list) => ({
        ...list,
        isMember: joins,
      }));
      if (!joins) {
        changeCached<SharedList[]>(client, { queryKey: ["shared-lists"] }, (lists) =>
          lists.filter((list) => String(list.id) !== id),
        );
      }
      void client.invalidateQueries({ queryKey });
      void client.invalidateQueries({ queryKey: ["shared-lists"] });
    },
  });
}
