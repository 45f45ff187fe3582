import type { Id } from "@/api/address";
import type { NewListItem, SongList } from "@/api/records/songs";

export const holds = ({ items }: SongList, { chartId }: NewListItem) =>
  items.some((item) => String(item.chartId) === String(chartId));

/** The lists with the chart in one of them. The item's own id comes with the next refetch. */
export const withItem = (lists: readonly SongList[], listId: Id, item: NewListItem): SongList[] =>
  lists.map((list) =>
    String(list.id) === String(listId) && !holds(list, item)
      ? { ...list, items: [...list.items, { ...item, id: `new ${item.chartId}` }] }
      : list,
  );

/** The lists with a new, empty one at the end. */
export const withList = (
  lists: readonly SongList[],
  { id, name }: Pick<SongList, "id" | "name">,
) =>
  lists.some((list) => String(list.id) === String(id))
    ? [...lists]
    : [...lists, { id, name, items: [] }];
