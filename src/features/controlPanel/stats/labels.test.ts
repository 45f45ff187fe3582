/*
 * Pins down the wording of figures, times, days and modes, with odd input beside the ordinary.
 */
import {
  compactTotal,
  counted,
  dateTimeLabel,
  modeInWords,
  monthLabel,
  reportDay,
  syncTypeLabel,
} from "./labels";

// The unit is chosen before rounding: 9,999 is under ten thousand and keeps its decimal, 999,500
// is under a million and reads "1000k". A negative number passes no threshold and is written
// plainly.
test.each([
  [undefined, "0"],
  [999, "999"],
  [1_150, "1.2k"],
  [9_999, "10.0k"],
  [10_000, "10k"],
  [999_500, "1000k"],
  [1_000_000, "1.0M"],
  [1_500_000_000, "1.5B"],
  [-2_000, "-2000"],
])("%s is %s in little room", (value, text) => {
  expect(compactTotal(value)).toBe(text);
});

// A time without an offset counts as UTC, so 17:05 in July is 18:05 in London. With +02:00 it is
// 15:05 UTC, hence 16:05.
test.each([
  [null, "Never"],
  ["2026-07-24 17:05:00", "24 Jul 2026, 18:05"],
  ["2026-01-10T09:30", "10 Jan 2026, 09:30"],
  ["2026-07-24T17:05:00+02:00", "24 Jul 2026, 16:05"],
  ["soon", "soon"],
])("the time %s reads %s", (time, text) => {
  expect(dateTimeLabel(time)).toBe(text);
});

test("days are told as they are written, whatever was sent for one", () => {
  expect(reportDay("2026-07-24 23:30:00")).toBe("24 Jul 2026");
  expect(reportDay("2026-07-04", false)).toBe("4 Jul");
  expect(reportDay("2026-13-01")).toBe("2026-13-01");
  expect(reportDay("")).toBe("Unavailable");
  expect([reportDay(20260704), monthLabel(null), modeInWords(5)]).toEqual(["20260704", "", "5"]);
});

test("modes are known by any of their names, and the others keep theirs", () => {
  expect(["S", "doubles", "co_op", "UCS", ""].map(modeInWords)).toEqual([
    "Single",
    "Double",
    "Co-Op",
    "UCS",
    "Other",
  ]);
  expect(syncTypeLabel("recently_played")).toBe("Recently Played");
  // The singular goes by the absolute count, so -1 takes it too.
  expect(counted(-1, "shop order")).toBe("-1 shop order");
});
