/*
 * Holds the two figures behind the sorting of a list to worked values: the points missing to a
 * target, and the sequence that each offered sort option gives for the same five items.
 */
import type { SongListItem } from "@/api/records/lists";
import { distanceToTarget, type ItemSort, LIST_SORT_OPTIONS, sortListItems } from "./sorting";

test("the distance is what was missing when the chart was added", () => {
  // The target is matched without regard to case, a missing score counts as 0, and a target that
  // has no entry in the table, such as AA+, is 0 points away.
  const cases = [
    ["AA", 900_000, 0],
    ["AA", 899_999, 1],
    ["s", 960_000, 10_000],
    ["SSS+", undefined, 995_000],
    ["", 0, 0],
    ["AA+", 0, 0],
  ] as const;
  for (const [target, originalScore, distance] of cases) {
    expect([target, distanceToTarget({ target, originalScore })]).toEqual([target, distance]);
  }
});

test("each order keeps equal charts as the service sent them", () => {
  // The gaps are deliberate test data: a missing level, sortOrder or attempts counts as 0, which
  // is why "odd" leads the custom order. "early" has no isComplete but counts as complete through
  // hadPass.
  const items = [
    { id: "done", isComplete: true, level: 20, sortOrder: 3, attempts: 1 },
    { id: "far", target: "S", originalScore: 960_000, level: 18, sortOrder: 1 },
    { id: "odd", target: "AA+", level: 18, attempts: 4 },
    { id: "pass", target: "PASS", sortOrder: 2, attempts: 4 },
    { id: "early", target: "PASS", hadPass: true, level: 3, sortOrder: 2 },
  ] as SongListItem[];
  // Ties show whether the sort is stable: "far" and "odd" share level 18 and must stay in that
  // sequence both ascending and descending.
  const orders: Record<ItemSort, string> = {
    custom: "odd far pass early done",
    incomplete: "far odd pass done early",
    closest: "odd pass far done early",
    level_asc: "pass early far odd done",
    level_desc: "done far odd early pass",
    attempts_desc: "odd pass done far early",
  };
  for (const { value } of LIST_SORT_OPTIONS) {
    const sorted = sortListItems(items, value).map(({ id }) => id);
    expect([value, sorted.join(" ")]).toEqual([value, orders[value]]);
  }
});
