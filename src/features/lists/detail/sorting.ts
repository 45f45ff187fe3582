/*
 * Turns a chosen sort option into a new, sorted array of list items. The options are the single
 * source: the ItemSort type, the check of stored text and the table of comparators all follow from
 * them. Each comparator is built from a figure read off the item, and equal items stay in the
 * sequence they came in.
 */
import type { SongListItem } from "@/api/records/lists";
import { readNumber } from "@/lib/numbers";
import { isItemComplete } from "../progress";

/**
 * The values are also what the stored choice is checked against, so a choice saved under a value
 * that is later renamed no longer passes isListSort.
 */
export const LIST_SORT_OPTIONS = [
  { value: "custom", label: "Custom" },
  { value: "incomplete", label: "Incomplete first" },
  { value: "closest", label: "Closest to target" },
  { value: "level_asc", label: "Level ↑" },
  { value: "level_desc", label: "Level ↓" },
  { value: "attempts_desc", label: "Most attempts" },
] as const;

export type ItemSort = (typeof LIST_SORT_OPTIONS)[number]["value"];

export const isListSort = (text: string): text is ItemSort =>
  LIST_SORT_OPTIONS.some(({ value }) => value === text);

/** The lowest score for each target. Not the table of the grades: AA begins earlier here. */
const targetScores = new Map([
  ["A", 750_000],
  ["AA", 900_000],
  ["AAA", 950_000],
  ["S", 970_000],
  ["S+", 975_000],
  ["SS", 980_000],
  ["SS+", 985_000],
  ["SSS", 990_000],
  ["SSS+", 995_000],
]);

/** The points that were missing when the chart was added. A pass, and any other target, needs none. */
export function distanceToTarget({ target, originalScore }: Partial<SongListItem>) {
  // A missing target becomes the text "UNDEFINED", which has no entry, and so needs 0 points like
  // any other unknown target.
  const needed = targetScores.get(String(target).toUpperCase()) ?? 0;
  // For target S and a score of 960,000 this gives 970,000 - 960,000 = 10,000. A score above the
  // target would give a negative number, so it is cut off at 0.
  return Math.max(0, needed - readNumber(originalScore));
}

type Compare = (a: SongListItem, b: SongListItem) => number;

/**
 * Builds an ascending comparator from one figure of an item. Both sides go through readNumber, so
 * that an absent figure sorts as 0 and doesn't turn the difference into NaN.
 */
const by =
  (figure: (item: SongListItem) => unknown): Compare =>
  (a, b) =>
    readNumber(figure(a)) - readNumber(figure(b));

const byCompletion = by((item) => (isItemComplete(item) ? 1 : 0));
const byDistance = by(distanceToTarget);
const byLevel = by(({ level }) => level);
const byAttempts = by(({ attempts }) => attempts);

/**
 * The Record type makes the compiler ask for a comparator as soon as an option is added.
 */
const orders: Record<ItemSort, Compare> = {
  custom: by(({ sortOrder }) => sortOrder),
  incomplete: byCompletion,
  // Distance only decides between two items of equal completion, so a completed chart at distance
  // 0 still comes after an open one that lacks 10,000 points.
  closest: (a, b) => byCompletion(a, b) || byDistance(a, b),
  level_asc: byLevel,
  // The arguments are swapped instead of the result being reversed, because reversing would also
  // turn round the items of equal level.
  level_desc: (a, b) => byLevel(b, a),
  attempts_desc: (a, b) => byAttempts(b, a),
};

/**
 * toSorted leaves the given array as it was, which matters for items that are shared with other
 * readers.
 */
export const sortListItems = (items: readonly SongListItem[], sort: ItemSort) =>
  items.toSorted(orders[sort]);
