/*
 * Checks the pure functions behind the overview: filing plays by day, choosing the plays of a year
 * and turning percentiles into ranking cells.
 */
import type { Play } from "@/api/records/plays";
import { latestDay, playsByDay, playsOf } from "./playDays";
import { rankingCells } from "./rankingCells";

test("plays are filed under their day in UTC, and the latest one is found", () => {
  const [late, bare, odd, none]: Play[] = [
    { played_at_utc: "2026-05-02 23:30:00" },
    { date_played: "2026-05-03" },
    { played_at_utc: "yesterday" },
    {},
  ];
  // The unreadable time and the missing one both end up under an empty key, which playsByDay
  // removes.
  const days = playsByDay([late, odd, none, bare] as Play[]);
  expect([...days]).toEqual([
    ["2026-05-02", [late]],
    ["2026-05-03", [bare]],
  ]);
  expect(latestDay(days)).toBe("2026-05-03");
  expect(latestDay(playsByDay([]))).toBeUndefined();
});

test("a year that isn't loaded yet shows those of its plays that are known", () => {
  const [january, december]: Play[] = [
    { date_played: "2026-01-02" },
    { date_played: "2025-12-30" },
  ];
  const latest = [january, december] as Play[];
  expect(playsOf([{ year: 2026 }, { year: 2025 }], latest)).toEqual(latest);
  // An empty list means loaded, so January's play isn't taken from the latest ones. 2025 has no
  // list yet and still borrows December's.
  expect(playsOf([{ year: 2026, plays: [] }, { year: 2025 }], latest)).toEqual([december]);
  expect(playsOf([{ year: 2026 }])).toEqual([]);
});

test("the rating can be the top 0 %, a level can't, and only the four best levels show", () => {
  const at = (percentile: number | string, level: number, mode = "Double") => ({
    mode,
    level,
    percentile,
  });
  // Sorted by percentile, these are 99.6, 60, 50 and 40. The 0 is filtered out and the 10 falls
  // behind the fourth place. 100 - 99.6 rounds to 0, which the rating keeps and a level raises to
  // 1. Level 0 gets a cell but no board to open.
  const cells = rankingCells({
    pumbility_percentile: 99.6,
    level_percentiles: [
      at(40, 20),
      at("99.6", 18, "Single"),
      at(0, 9),
      at(50, 0),
      at(60, 21),
      at(10, 5),
    ],
  });
  expect(cells.map(({ label, value, board }) => [label, value, board?.level])).toEqual([
    ["PUMBILITY", "Top 0%", undefined],
    ["S18", "Top 1%", 18],
    ["D21", "Top 40%", 21],
    ["D0", "Top 50%", undefined],
    ["D20", "Top 60%", 20],
  ]);
  expect(rankingCells({})).toEqual([]);
});
