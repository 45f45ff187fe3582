/*
 * Checks the progress figures and the sync age with small handmade charts and fixed times. The
 * cases pin down edges: passes without scores, flags of the wrong type, empty modes and rounding.
 */
import type { Chart } from "@/api/records/songs";
import type { LibrarySong } from "@/kit/chart/songLibrary";
import { formatSyncAge, phoenix2Progress, summarize } from "./phoenix2Progress";

/**
 * The cast lets a test pass values that the Chart type may not allow, such as a 1 for a pass.
 */
const chart = (mode: string, level: number, is_pass: unknown, best_score?: unknown) =>
  ({ mode, level, is_pass, best_score }) as Chart;

test("passed charts without a score lower the average", () => {
  expect(summarize([chart("Single", 1, true, 900_000), chart("Single", 2, true)])).toMatchObject({
    passed: 2,
    percent: 100,
    averageScore: 450_000,
    averageGrade: "D",
  });
  // A pass of 1 isn't true, so the chart remains, yet its score given as text still makes it
  // attempted.
  expect(summarize([chart("Single", 1, 1, "12")])).toMatchObject({
    passed: 0,
    attempted: 1,
    remaining: 1,
    averageScore: null,
  });
});

test("the figures follow the mode in focus and leave out what no arcade has", () => {
  const songs = [
    { charts: [chart("Single", 22, true), chart("Single", 9, false), chart("Double", 7, true)] },
    { steam_link_exclusive: true, charts: [chart("Single", 25, true)] },
  ] as LibrarySong[];
  // The passed level 25 is on a Steam Link song, so it adds to notCounted and doesn't lift the
  // peak above S22.
  expect(phoenix2Progress(songs, "")).toMatchObject({
    focused: { total: 3 },
    isComplete: false,
    highest: "S22 · D7",
    notCounted: 1,
  });
  expect(phoenix2Progress(songs, "Double")).toMatchObject({
    focused: { total: 1 },
    isComplete: true,
    highest: "D7",
    notCounted: 0,
  });
  // Zero passed of zero charts must not count as complete.
  expect(phoenix2Progress(songs, "CoOp")).toMatchObject({
    focused: { total: 0, percent: 0 },
    isComplete: false,
    highest: "None yet",
  });
  expect(phoenix2Progress(songs, "").modes.map(({ short }) => short)).toEqual(["S", "D"]);
});

test.each([
  [59.4, "Synced just now"],
  [59.6, "Synced 1m ago"],
  [-5, "Synced just now"],
  [86_340, "Synced 23h ago"],
  [6 * 86_400, "Synced 6d ago"],
])("a sync %d s ago reads %j", (seconds, text) => {
  // The time has no zone and is expected to be read as UTC.
  expect(formatSyncAge("2026-03-05 10:00:00", Date.UTC(2026, 2, 5, 10) + seconds * 1000)).toBe(
    text,
  );
  expect(formatSyncAge("soon", 0)).toBe("Scores synced");
});
