/*
 * Reads the shared lists and the details of a single one, and lets the player join or leave.
 * Joined lists and details are cached under separate keys, so a change of membership has to reach
 * both: leaving drops the list from the first, and showMembership is told the new state either
 * way.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { ifThere } from "@/api/client";
import { lookWhether } from "@/api/lostAnswers";
import type {
  SharedList,
  SharedListDetail,
  SharedListItem,
  SharedListMember,
} from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { ownPicture } from "@/kit/chart/jackets";
import { readSharedList, showMembership } from "@/kit/lists/sharedLists";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds the keys of these two queries to the shared interface. A single list is kept by its id as
 * text.
 */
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

/**
 * The reader goes down into owner, members and items, so nested records are read along with the
 * list.
 */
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
  items: listOf(recordReader<SharedListItem>({ jacketUrl: ownPicture })),
});

/** Null for a list that doesn't exist. */
const fetchList = (id: string) =>
  ifThere(songsApi.sharedListDetail(id).then((list) => readList(recordFrom(list))));

export const sharedListQuery = (id: string) =>
  queryOptions({ queryKey: ["shared-list", id], queryFn: () => fetchList(id) });

/** Joins the list, or leaves it. */
export function useMembership(id: string) {
  const client = useQueryClient();
  return useWrite({
    name: "shared-list-membership",
    item: id,
    mutationFn: (joins: boolean) =>
      joins ? songsApi.joinSharedList(id) : songsApi.leaveSharedList(id),
    // A list that is gone counts as not joined, so it confirms leaving but never joining.
    recover: (joins) =>
      lookWhether(
        () => fetchList(id),
        (list) => !!list?.isMember === joins,
      ),
    onSuccess(_, isMember) {
      // Only leaving can be shown by filtering. The ids are compared as text, since `id` comes as
      // a string.
      if (!isMember) {
        changeCached<SharedList[]>(client, sharedListsQuery, (lists) =>
          lists.filter((list) => String(list.id) !== id),
        );
      }
      showMembership(client, id, isMember);
    },
    // `joins` is the value that was written, so the message names the direction that failed.
    onError: (error, joins) =>
      notifyFailure(`Could not ${joins ? "join" : "leave"} the list`, error),
  });
}
