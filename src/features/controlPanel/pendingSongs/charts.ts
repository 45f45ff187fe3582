/*
 * Holds the rules for chart levels and their order, which the row, the queries and the tests
 * share. The functions leave what they are given unchanged.
 */
import type { PendingChart, PendingSongList } from "@/api/records/adminSongs";

export const levelsOfMode = (ranges: PendingSongList["level_ranges"], mode: string) => {
  const range = ranges?.[mode];
  return Array.isArray(range) ? range : ([1, 29] as const);
};

/** The typed level, if the mode has it. */
export function readLevel(typed: string, [lowest, highest]: readonly [number, number]) {
  // parseInt stops at the first character that is no digit, so "18 or so" gives 18. An empty field
  // gives NaN, for which both comparisons are false, so the result is undefined.
  const level = Number.parseInt(typed, 10);
  return level >= lowest && level <= highest ? level : undefined;
}

/**
 * Equal modes give 0, and then the level decides. It is compared as a number, since as text "14"
 * would come before "9".
 */
export const inOrder = (charts: readonly PendingChart[]) =>
  charts.toSorted(
    (a, b) =>
      Number(a.mode > b.mode) - Number(a.mode < b.mode) || Number(a.level) - Number(b.level),
  );
