import type { Id } from "@/api/address";
import type { NewListItem, SongList, SongListItem } from "@/api/records/lists";

const same = (a: Id, b: Id) => String(a) === String(b);

export const holds = ({ items }: SongList, { chartId }: Pick<NewListItem, "chartId">) =>
  items.some((item) => same(item.chartId, chartId));

type Lists = readonly SongList[];
type Change = (list: SongList) => SongList;

export const findList = (lists: Lists, listId: Id) => lists.find(({ id }) => same(id, listId));

export const withChanged = (lists: Lists, listId: Id, change: Change) =>
  lists.map((list) => (same(list.id, listId) ? change(list) : list));

const newId = ({ chartId }: Pick<NewListItem, "chartId">) => `new ${chartId}`;

/** Whether a chart has just been added: its own id comes with the next refetch. */
export const isNew = (item: SongListItem) => item.id === newId(item);

export const withCharts =
  (charts: readonly NewListItem[]): Change =>
  (list) => {
    const added = charts.filter((chart) => !holds(list, chart));
    const items = added.map(
      (chart): SongListItem => ({
        ...chart,
        id: newId(chart),
        sortOrder: Number.MAX_SAFE_INTEGER,
      }),
    );
    return added.length ? { ...list, items: [...list.items, ...items] } : list;
  };

export const withoutChart =
  ({ chartId }: SongListItem): Change =>
  (list) => ({ ...list, items: list.items.filter((item) => !same(item.chartId, chartId)) });

/** Whether another target has been reached comes with the next refetch. */
export const withTarget =
  (itemId: Id, target: string): Change =>
  (list) => ({
    ...list,
    items: list.items.map((item) =>
      same(item.id, itemId) && item.target !== target
        ? { ...item, target, isComplete: undefined }
        : item,
    ),
  });

type NewList = Partial<SongList> & Pick<SongList, "id" | "name">;

/** The lists with a new one at the end. Without an id, it comes with the next refetch. */
export const withList = (lists: Lists, { items, ...list }: NewList): SongList[] =>
  !list.id || lists.some(({ id }) => same(id, list.id))
    ? [...lists]
    : [...lists, { ...list, items: items ?? [] }];
