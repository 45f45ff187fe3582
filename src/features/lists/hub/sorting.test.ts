/*
 * Runs each sort over the same five lists, whose names, sizes and times are picked so that ties
 * and fallbacks show.
 */
import type { SongList, SongListItem } from "@/api/records/lists";
import { applySort, type ListSort } from "./sorting";

/**
 * The first `done` items are complete, so 1 and 1 make a list of two that is half done.
 */
const list = (id: number, name: string, done: number, open: number, createdAt?: string) => {
  const items = Array.from({ length: done + open }, (_, index) => ({ isComplete: index < done }));
  return { id, name, createdAt, items: items as SongListItem[] } satisfies SongList;
};
const lists = [
  list(3, "évening", 0, 0),
  list(4, "Zero", 1, 1, "2026-03-02T10:00:00Z"),
  list(5, "eve", 5, 5, "2026-03-02 11:00:00"),
  list(6, "Done", 2, 0, "some day"),
  list(7, "ten", 0, 10, "2026-03-01"),
];

// "eve" and "Zero" are both half done, so ten charts go before two. "some day" is no time, which
// leaves id 6, ahead of id 3.
test.each<[ListSort, string[]]>([
  ["recent", ["eve", "Zero", "ten", "Done", "évening"]],
  ["progress", ["Done", "eve", "Zero", "ten", "évening"]],
  ["most", ["eve", "ten", "Zero", "Done", "évening"]],
  ["name", ["Done", "eve", "évening", "ten", "Zero"]],
])("%s", (sort, names) => {
  expect(applySort(lists, sort).map(({ name }) => name)).toEqual(names);
});
