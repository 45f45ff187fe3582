/*
 * Checks the tally by level, the line that sums up a day, and the title of the day. The line takes
 * its count from the plays but its range from the tally, so the two can differ.
 */
import type { Play } from "@/api/records/plays";
import { formatDayTitle, playsLine, tallyLevels } from "./dayPlays";

const line = (plays: Play[]) => playsLine(plays, tallyLevels(plays));

test("plays are counted by level and grade; one without a level only in the sum", () => {
  // "18" and 18 fall into one group, since levels are read as numbers before grouping.
  const plays: Play[] = [
    { level: "18", score: 951_000, grade: "x_AA" },
    { level: 18, score: 995_000 },
    { level: 16, is_stage_break: true, score: 0, grade: "F" },
    { level: null, score: 900_000 },
  ];
  expect(tallyLevels(plays)).toEqual([
    { level: 16, total: 1, tiers: [{ tier: "f", count: 1 }] },
    {
      level: 18,
      total: 2,
      tiers: [
        { tier: "sss", count: 1 },
        { tier: "aa", count: 1 },
      ],
    },
  ]);
  // The play without a level makes four here, though the tallies hold three.
  expect(line(plays)).toBe("4 plays · Lv 16–18");
  expect(line([{ level: 18 }])).toBe("1 play · Lv 18–18");
  expect(line([{}])).toBe("1 play");
});

test("days that can't be read are no trouble", () => {
  expect(formatDayTitle("2024-05-01")).toMatch(/Wednesday.*2024/);
  expect(["2024-00-10", "someday", ""].map(formatDayTitle)).toEqual(["2024-00-10", "someday", ""]);
});
