import { type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { type Look, lookForNew, lookWhether, sendOrLook } from "@/api/lostAnswers";
import type { NewListItem, SongList } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { plainRecord } from "@/lib/recordReader";
import { itemFrom, recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { findList, holds, withChanged, withCharts, withList } from "./changes";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "user-lists": [];
  }
}

type Lists = { lists: SongList[] };

/** A response without lists stands for a player without any. */
const fetchLists = async (): Promise<SongList[]> =>
  recordsIn(recordFrom(await songsApi.lists()).lists).map(({ name, items, ...list }) => ({
    ...plainRecord(list),
    name: String(name ?? ""),
    items: recordsIn(items).map(plainRecord),
  }));

/** The player's own lists with all their charts. */
export const userListsQuery = () =>
  queryOptions({
    queryKey: ["user-lists"],
    queryFn: async (): Promise<Lists> => ({ lists: await fetchLists() }),
  });

/** Looks at one list after a lost answer: whether it is as it was to become, or gone. */
export const lookAtList = (listId: Id, isDone: (list?: SongList) => boolean) =>
  lookWhether(fetchLists, (lists) => isDone(findList(lists, listId)));

export const lookForCharts = (listId: Id, charts: readonly NewListItem[]) =>
  lookAtList(listId, (list) => !!list && charts.every((chart) => holds(list, chart)));

/** Looks for a new list after a lost answer. Called before the list is asked for. */
export const lookForList = (client: QueryClient, name: string): Look<SongList> =>
  lookForNew(
    client.getQueryData(userListsQuery().queryKey)?.lists,
    fetchLists,
    (list) => list.name === name,
  );

/** Every write to a list ends with this: changes the cached lists at once and refetches them in the background. */
export function useShowLists() {
  const client = useQueryClient();
  return (change?: (lists: SongList[]) => SongList[]) => {
    const query = userListsQuery();
    if (change) changeCached<Lists>(client, query, ({ lists }) => ({ lists: change(lists) }));
    // Shared lists show the same charts.
    refreshAll(client);
  };
}

/** For writes of several steps, of which each looks for itself. */
export const createList = (client: QueryClient, name: string) =>
  sendOrLook(async () => itemFrom(await songsApi.createList(name)), lookForList(client, name));

/** Trying again after a lost answer would be refused: the chart is there by then. */
export const addToList = (id: Id, item: NewListItem) =>
  sendOrLook<unknown>(() => songsApi.addListItem(id, item), lookForCharts(id, [item]));

export function useAddToList({ id }: Pick<SongList, "id">, item: NewListItem) {
  const show = useShowLists();
  return useWrite({
    name: "add-to-list",
    item: `${id} ${item.chartId}`,
    failureTitle: "Could not save to the list",
    mutationFn: () => songsApi.addListItem(id, item),
    recover: () => lookForCharts(id, [item]),
    onSuccess: () => show((lists) => withChanged(lists, id, withCharts([item]))),
  });
}

/** Creates a list with the chart in it. */
export function useCreateListWith(item: NewListItem) {
  const client = useQueryClient();
  const show = useShowLists();
  /** A list that was created but didn't get the chart: trying again with the same name only repeats that step. */
  const created = useRef<{ name: string; id: Id }>(null);
  return useWrite({
    name: "create-list",
    item: item.chartId,
    failureTitle: "Could not create the list",
    nowOrNever: true,
    async mutationFn(name: string) {
      if (created.current?.name !== name) {
        const { id } = await createList(client, name);
        created.current = { name, id };
        show((lists) => withList(lists, { name, id }));
      }
      const { id } = created.current;
      await addToList(id, item);
      return id;
    },
    onSuccess: (id) => show((lists) => withChanged(lists, id, withCharts([item]))),
  });
}
