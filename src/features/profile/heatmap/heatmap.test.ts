/*
 * Checks the calendar from the raw plays to the drawn square: which days it spans, how counts are
 * gathered, and how a count becomes a colour, a label and a size. Most cases give an endDay, so
 * that they don't depend on today.
 */
import {
  buildHeatmap,
  type DayCount,
  dayColor,
  dayInWords,
  type HeatmapPlays,
  heatmapCellSize,
  heatmapGridWidth,
  heatmapYears,
  legendColors,
  playDayKey,
  shownWeeks,
} from "./heatmap";

const colors = { color: "#3fff82", legacyColor: "#4da3ff", empty: "none" };

/**
 * Builds a heatmap that ends on 2024-05-01, unless the plays name another day, and finds its days
 * by key. A key outside the half year gives undefined in spite of the cast.
 */
function daysOf(plays: HeatmapPlays) {
  const heatmap = buildHeatmap({ endDay: "2024-05-01", ...plays });
  const days = new Map(heatmap.weeks.flat().map((day) => [day.key, day]));
  return {
    heatmap,
    day: (key: string) => days.get(key) as NonNullable<ReturnType<typeof days.get>>,
  };
}

test.each([
  ["2024-05-01", "2023-11-05", "2024-05-04", "0 Nov, 4 Dec, 9 Jan, 13 Feb, 17 Mar, 22 Apr"],
  // November has no room for its name.
  ["2024-05-25", "2023-11-26", "2024-05-25", "1 Dec, 6 Jan, 10 Feb, 14 Mar, 19 Apr, 23 May"],
  ["1 May", "2025-12-28", "2026-06-27", "1 Jan, 5 Feb, 9 Mar, 14 Apr, 18 May, 23 Jun"],
])("the half year up to %s", (endDay, first, last, months) => {
  // An endDay that is no YYYY-MM-DD, like "1 May", falls back to this instant, 24 June 2026, whose
  // week ends on Saturday the 27th.
  const heatmap = buildHeatmap({ endDay }, Date.UTC(2026, 5, 24, 12));
  const days = heatmap.weeks.flat();
  expect(days).toHaveLength(182);
  expect([days[0]?.key, days.at(-1)?.key]).toEqual([first, last]);
  expect(heatmap.months.map(({ col, label }) => `${col} ${label}`).join(", ")).toBe(months);
});

// The 27th is a Saturday, so its 26 weeks begin on 28 December 2025. One day later a new week
// starts, the first Sunday moves to 4 January, and 2025 drops out.
test.each([
  ["2026-01-01", [2026, 2025]],
  ["2026-06-27", [2026, 2025]],
  ["2026-06-28", [2026]],
])("on %s the half year reaches into %j", (day, years) => {
  expect(heatmapYears(Date.parse(day))).toEqual(years);
});

// Half past midnight at +02:00 is 22:30 UTC of the day before.
test.each([
  ["2024-05-01 23:30:00", "2024-05-01"],
  ["2024-05-01", "2024-05-01"],
  ["2024-05-02T00:30:00+02:00", "2024-05-01"],
  ["0000-00-00 00:00:00", ""],
  ["1 May", ""],
  [null, ""],
])("a play of %j is on %j", (playedAt, day) => {
  expect(playDayKey(playedAt)).toBe(day);
});

test("counts add up, odd ones are left out, and a day shows the earlier version only without other plays", () => {
  // 1 May gets 1 + 1 from the dates and 6 from the counts, so 8. The null record and the days that
  // aren't dates add nothing.
  const { heatmap, day } = daysOf({
    dates: ["2024-05-01 10:00:00", "2024-05-01", "never"],
    dayCounts: [
      { day: "2024-05-01T10:00:00Z", count: "6" },
      { day: "1 May", count: 9 },
      null as unknown as DayCount,
      { day: "2024-04-30", count: 1 },
    ],
    legacyDayCounts: [
      { day: "2024-04-30", count: 5 },
      { day: "2024-04-29", count: 5 },
    ],
  });
  expect(heatmap).toMatchObject({ max: 8, legacyMax: 5 });
  expect(
    ["2024-05-01", "2024-04-30", "2024-04-29"].map((key) => dayInWords(day(key), "Phoenix 1")),
  ).toEqual(["8 plays on 2024-05-01", "1 plays on 2024-04-30", "5 Phoenix 1 plays on 2024-04-29"]);
  // 1 of 8 is below a quarter, hence the weakest shade; the 5 legacy plays are measured against
  // legacyMax instead and get the full colour.
  expect(dayColor(day("2024-04-30"), heatmap, colors)).toBe("#3fff8240");
  expect(dayColor(day("2024-04-29"), heatmap, colors)).toBe("#4da3ff");
});

test("a day is as strong as its share of the busiest one", () => {
  // Measured against 8, the counts 2, 4 and 6 lie exactly on a quarter, a half and three quarters:
  // each limit belongs to the stronger shade.
  const counts = [0, 1, 2, 4, 6, 8];
  const { heatmap, day } = daysOf({
    dayCounts: counts.map((count) => ({ day: `2024-04-1${count}`, count })),
  });
  expect(counts.map((count) => dayColor(day(`2024-04-1${count}`), heatmap, colors))).toEqual([
    "none",
    "#3fff8240",
    "#3fff8280",
    "#3fff82c0",
    "#3fff82",
    "#3fff82",
  ]);
  expect(legendColors(heatmap, colors)[1]).toBe("#3fff8280");
  // With no plays the maximum is 0, yet the legend still runs from empty to the full colour,
  // because its steps are taken from at least 1.
  expect(legendColors(daysOf({}).heatmap, colors)).toEqual(["none", ...Array(4).fill("#3fff82")]);
});

// At 100 wide the size is held at 6, and (100 - 26 + 3) / 9 leaves room for 8 weeks. A width of 0
// isn't measured yet, so all weeks are kept.
test.each([
  [360, 26, 9.96, 26],
  [320, 26, 8.42, 26],
  [100, 26, 6, 8],
  [296, 53, 6, 30],
  [0, 26, 12, 26],
  [360, 0, 12, 0],
])("%i wide, each day of %i weeks is %d and %i weeks are shown", (width, weeks, size, shown) => {
  expect(heatmapCellSize(width, weeks)).toBeCloseTo(size, 1);
  expect(shownWeeks(width, weeks)).toBe(shown);
  // At 360 the grid fills the width exactly, so a little is allowed for rounding.
  if (width && shown)
    expect(heatmapGridWidth(heatmapCellSize(width, weeks), shown)).toBeLessThan(width + 0.1);
});
