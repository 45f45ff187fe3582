import type { Id } from "@/api/address";
import type { SongList } from "@/api/records/lists";

export type Step = -1 | 1;

/** The order after an item has changed places with its neighbour, or nothing if it has none on that side. */
export function swapWithNeighbour(order: readonly Id[], id: Id, step: Step) {
  const from = order.indexOf(id);
  const to = from + step;
  const neighbour = order[to];
  if (from < 0 || neighbour === undefined) return undefined;
  return order.map((each, at) => (at === from ? neighbour : at === to ? id : each));
}

/** A list in a new order. What came in meanwhile stays at the end. */
export const inOrder =
  (order: readonly Id[]) =>
  (list: SongList): SongList => ({
    ...list,
    items: list.items.map((item) => {
      const place = order.indexOf(item.id);
      return { ...item, sortOrder: place < 0 ? order.length : place };
    }),
  });
