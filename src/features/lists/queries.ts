/*
 * Reads one of the player's lists and makes the changes to lists and their charts. Everything
 * rests on the one cached query of the player's lists: useList picks its list from there, and
 * after a write `show` applies the same change to that cache. Most writes have a recover function
 * that looks whether the change is there, while the queued ones do this inside their mutation with
 * sendOrLook. Writes on a single chart first ask useKnownItems for the id that the service knows
 * it by.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useId } from "react";
import { readPresent, sendOrLook } from "@/api/lostAnswers";
import type { NewListItem, SongList, SongListItem } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import {
  findList,
  holds,
  isNew,
  withChanged,
  withCharts,
  withList,
  withoutChart,
  withTarget,
} from "@/kit/lists/changes";
import {
  lookAtList,
  lookForCharts,
  lookForList,
  userListsQuery,
  useShowLists,
} from "@/kit/lists/queries";
import { notifyFailure } from "@/ui/dialogs";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { inOrder, type Step, swapWithNeighbour } from "./detail/moves";
import { sortListItems } from "./detail/sorting";

/** One of the player's lists, or null if there is none with that id. Changes to the others go unnoticed. */
export function useList(listId: number) {
  const query = usePageQuery({
    ...userListsQuery(),
    // Null says that the lists were read and this one isn't among them. Undefined is left for
    // lists that haven't been read.
    select: ({ lists }) => findList(lists, listId) ?? null,
  });
  // A list counts as missing only once no fetch is running or paused and none has failed. Until
  // then, a null from the cache may just be out of date.
  const { data, error, fetchStatus } = query;
  // What is cached may be older than the list.
  return { ...query, isMissing: data === null && !error && fetchStatus === "idle" };
}

/** The dialog that asks for the name keeps it when this fails. */
export function useCreateList() {
  const client = useQueryClient();
  const show = useShowLists();
  return useWrite({
    name: "create-list",
    // Another dialog is for another list.
    item: useId(),
    failureTitle: "Could not create the list",
    nowOrNever: true,
    mutationFn: (name: string) => songsApi.createList(name),
    recover: (name) => lookForList(client, name),
    // The name that was sent goes over the one in the answer.
    onSuccess: (list, name) => show((lists) => withList(lists, { ...list, name })),
  });
}

export function useRenameList({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "rename-list",
    item: id,
    failureTitle: "Could not rename the list",
    nowOrNever: true,
    mutationFn: (name: string) => songsApi.renameList(id, name),
    // A list that is gone has no name to compare, so it doesn't count as renamed.
    recover: (name) => lookAtList(id, (list) => list?.name === name),
    onSuccess: (_, name) => show((lists) => withChanged(lists, id, (list) => ({ ...list, name }))),
  });
}

export function useCloneList({ id }: SongList) {
  const client = useQueryClient();
  const show = useShowLists();
  return useWrite({
    name: "clone-list",
    item: id,
    failureTitle: "Could not clone the list",
    nowOrNever: true,
    mutationFn: (name: string) => songsApi.cloneList(id, name),
    // The copy is looked for by its new name, as for a created list, because `id` is that of the
    // original.
    recover: (name) => lookForList(client, name),
    onSuccess: (copy, name) => show((lists) => withList(lists, { ...copy, name })),
  });
}

export function useDeleteList({ id }: SongList) {
  const show = useShowLists();
  return useWrite({
    name: "delete-list",
    item: id,
    nowOrNever: true,
    mutationFn: () => songsApi.deleteList(id),
    // Here it is the list's absence that shows the deletion went through.
    recover: () => lookAtList(id, (list) => !list),
    identity: () => id,
    onSuccess: () => show((lists) => lists.filter((list) => list.id !== id)),
    onError: (error) => notifyFailure("Could not delete the list", error),
  });
}

export function useBulkAdd(listId: number) {
  const show = useShowLists();
  return useWrite({
    name: "bulk-add",
    item: listId,
    failureTitle: "Could not add the charts",
    mutationFn: (items: NewListItem[]) => songsApi.bulkAddListItems(listId, items),
    recover: (items) => lookForCharts(listId, items),
    // The cached list gets its new charts from what was sent, not from the answer.
    onSuccess: (_, items) => show((lists) => withChanged(lists, listId, withCharts(items))),
  });
}

/** Charts that were just added have no ids until they are read again. */
function useKnownItems({ id }: SongList) {
  const client = useQueryClient();
  const query = userListsQuery();
  // Lists that aren't cached and a list that isn't among them both give an empty array.
  const itemsIn = (lists: readonly SongList[] = []) => findList(lists, id)?.items ?? [];

  // One new chart is enough to have the lists read again. If each has its id, the cached items are
  // returned without a request.
  async function knownItems() {
    const items = itemsIn(client.getQueryData(query.queryKey)?.lists);
    return items.some(isNew) ? itemsIn((await readPresent(client, query)).lists) : items;
  }
  // The chart's id is what a new item and its later record have in common, so the match goes by
  // `chartId`. If the list no longer has that chart, the item's own id is used after all.
  async function knownId(item: SongListItem) {
    if (!isNew(item)) return item.id;
    return (await knownItems()).find(({ chartId }) => chartId === item.chartId)?.id ?? item.id;
  }
  return { knownItems, knownId };
}

export function useRemoveItem(list: SongList) {
  const { id } = list;
  const { knownId } = useKnownItems(list);
  const show = useShowLists();
  return useWrite({
    name: "remove-list-item",
    // Each chart is an item of its own here, unlike in a move, where the whole list is one.
    item: ({ id: itemId }: SongListItem) => itemId,
    mutationFn: async (item: SongListItem): Promise<unknown> =>
      songsApi.removeListItem(id, await knownId(item)),
    // A list that is gone holds no charts, so that counts as removed too.
    recover: (item) => lookAtList(id, (now) => !now || !holds(now, item)),
    onSuccess: (_, item) => show((lists) => withChanged(lists, id, withoutChart(item))),
    onError: (error) => notifyFailure("Could not remove the chart", error),
  });
}

type NewTarget = { item: SongListItem; target: string };

export function useSetTarget(list: SongList) {
  const { id } = list;
  const { knownId } = useKnownItems(list);
  const show = useShowLists();
  return useWrite({
    name: "list-target",
    // This is the id that the caller's item has, which for a chart just added isn't yet the one
    // that is sent.
    item: ({ item }: NewTarget) => item.id,
    queued: true,
    async mutationFn({ item, target }: NewTarget) {
      const itemId = await knownId(item);
      // Item and target are checked together, since other charts of the list may have the same
      // target.
      await sendOrLook(
        () => songsApi.updateListItemTarget(id, itemId, target),
        lookAtList(
          id,
          (now) => !!now?.items.some((each) => each.id === itemId && each.target === target),
        ),
      );
      // Handed to onSuccess, because `item.id` there may still be that of a chart just added.
      return itemId;
    },
    onSuccess: (itemId, { target }) =>
      show((lists) => withChanged(lists, id, withTarget(itemId, target))),
    onError: (error) => notifyFailure("Could not change the target", error),
  });
}

/**
 * The ids in the player's own order, whatever order the items come in. A move starts from this and
 * is also checked against it.
 */
const ownOrder = (items: readonly SongListItem[]) =>
  sortListItems(items, "custom").map(({ id }) => id);

type Move = { item: SongListItem; step: Step };

/** Moves a chart one place up or down in the player's own order. */
export function useMoveItem(list: SongList) {
  const { id } = list;
  const { knownItems, knownId } = useKnownItems(list);
  const show = useShowLists();
  return useWrite({
    name: "move-list-item",
    item: id,
    // One after another: each move starts from the order that the one before has left.
    queued: true,
    async mutationFn({ item, step }: Move) {
      // Both the order and the moved chart need the ids from the service, or the chart wouldn't be
      // found in the order. With 11, 12, 13, moving 13 towards the start gives 11, 13, 12.
      const order = swapWithNeighbour(ownOrder(await knownItems()), await knownId(item), step);
      if (order) {
        // Two arrays are never equal by `===`, so the orders are compared as text, such as
        // "11,13,12". A list that is gone doesn't count as reordered.
        await sendOrLook(
          () => songsApi.reorderList(id, order),
          lookAtList(id, (now) => !!now && String(ownOrder(now.items)) === String(order)),
        );
      }
      return order;
    },
    // Without a new order nothing was sent, and the cached list stays as it is.
    onSuccess: (order) => order && show((lists) => withChanged(lists, id, inOrder(order))),
    onError: (error) => notifyFailure("Could not move the chart", error),
  });
}
