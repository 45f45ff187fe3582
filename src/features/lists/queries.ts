import { useQueryClient } from "@tanstack/react-query";
import type { NewListItem, SongList, SongListItem } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { withChanged, withCharts, withList, withoutItem, withTarget } from "@/kit/lists/changes";
import { userListsQuery, useShowLists } from "@/kit/lists/queries";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { inOrder, type Step, swapWithNeighbour } from "./detail/moves";
import { sortListItems } from "./detail/sorting";

const findList = (lists: readonly SongList[], listId: number) =>
  lists.find(({ id }) => Number(id) === listId);

/** One of the player's lists, or null if there is none with that id. Changes to the others go unnoticed. */
export const useList = (listId: number) =>
  usePageQuery({
    ...userListsQuery(),
    select: ({ lists }) => findList(lists, listId) ?? null,
  });

/** Names and copies of lists. The dialog that asks for the name keeps it when this fails. */
export function useCreateList() {
  const show = useShowLists();
  return useWrite({
    name: "create-list",
    mutationFn: (name: string) => songsApi.createList(name),
    onSuccess: (created, name) =>
      show((lists) => (created?.id ? withList(lists, { ...created, name }) : lists)),
  });
}

export function useRenameList({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "rename-list",
    item: id,
    mutationFn: (name: string) => songsApi.renameList(id, name),
    onSuccess: (_, name) => show((lists) => withChanged(lists, id, (list) => ({ ...list, name }))),
  });
}

export function useCloneList({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "clone-list",
    item: id,
    mutationFn: (name: string) => songsApi.cloneList(id, name),
    onSuccess: () => show(),
  });
}

export function useDeleteList() {
  const show = useShowLists();
  return useWrite({
    name: "delete-list",
    item: ({ id }: SongList) => id,
    mutationFn: ({ id }: SongList) => songsApi.deleteList(id),
    onSuccess: (_, { id }) => show((lists) => lists.filter((list) => list.id !== id)),
  });
}

export function useBulkAdd(listId: number) {
  const show = useShowLists();
  return useWrite({
    name: "bulk-add",
    item: listId,
    failureTitle: "Could not add the charts",
    mutationFn: (items: NewListItem[]) => songsApi.bulkAddListItems(listId, items),
    onSuccess: (_, items) => show((lists) => withChanged(lists, listId, withCharts(items))),
  });
}

export function useRemoveItem({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "remove-list-item",
    item: ({ id: itemId }: SongListItem) => itemId,
    mutationFn: ({ id: itemId }: SongListItem) => songsApi.removeListItem(id, itemId),
    onSuccess: (_, item) => show((lists) => withChanged(lists, id, withoutItem(item.id))),
  });
}

type NewTarget = { item: SongListItem; target: string };

export function useSetTarget({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "list-target",
    item: ({ item }: NewTarget) => item.id,
    queued: true,
    mutationFn: ({ item, target }: NewTarget) => songsApi.updateListItemTarget(id, item.id, target),
    onSuccess: (_, { item, target }) =>
      show((lists) => withChanged(lists, id, withTarget(item.id, target))),
  });
}

type Move = { item: SongListItem; step: Step };

/** Moves a chart one place up or down in the player's own order. */
export function useMoveItem({ id }: SongList) {
  const client = useQueryClient();
  const show = useShowLists();
  return useWrite({
    name: "move-list-item",
    item: id,
    // One after another: each move starts from the order that the one before has left.
    queued: true,
    async mutationFn({ item, step }: Move) {
      const { lists = [] } = client.getQueryData(userListsQuery().queryKey) ?? {};
      const items = sortListItems(findList(lists, Number(id))?.items ?? [], "custom");
      const order = swapWithNeighbour(
        items.map((each) => each.id),
        item.id,
        step,
      );
      if (order) await songsApi.reorderList(id, order);
      return order;
    },
    onSuccess: (order) => order && show((lists) => withChanged(lists, id, inOrder(order))),
  });
}
