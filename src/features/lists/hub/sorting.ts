/*
 * Holds the choices for sorting lists and puts lists in the chosen order. ListSort comes from
 * listSorts, so a choice added there doesn't compile until `orders` can compare by it.
 */
import type { SongList } from "@/api/records/lists";
import { readTime } from "@/lib/time/instants";
import { listProgress } from "../progress";

export const listSorts = [
  { value: "recent", label: "Recent" },
  { value: "progress", label: "Progress" },
  { value: "most", label: "Most charts" },
  { value: "name", label: "A → Z" },
] as const;

export type ListSort = (typeof listSorts)[number]["value"];

/** Lists without a readable time stand behind all others, the last made first. */
const madeAt = ({ createdAt, id }: SongList) => readTime(createdAt) || Number(id) || 0;

const orders: Record<ListSort, (a: SongList, b: SongList) => number> = {
  recent: (a, b) => madeAt(b) - madeAt(a),
  // Equal percentages fall back to size: 5 of 10 stands before 1 of 2.
  progress(a, b) {
    const [one, other] = [listProgress(a), listProgress(b)];
    return other.pct - one.pct || other.total - one.total;
  },
  most: (a, b) => b.items.length - a.items.length,
  name: (a, b) => a.name.localeCompare(b.name),
};

/**
 * Sorting works in place, so it gets a copy. Ties keep the order they came in.
 */
export const applySort = (lists: readonly SongList[], sort: ListSort) =>
  [...lists].sort(orders[sort]);
