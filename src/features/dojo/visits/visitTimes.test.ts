/*
 * Checks how visits are grouped, measured and named. Times are built on the phone's calendar, as
 * the grouping uses it too, so the expected days hold in whatever time zone the tests run.
 */
import type { Checkin } from "@/api/records/venue";
import { durationLabel } from "@/lib/time/ages";
import { toServerTime } from "@/lib/time/instants";
import {
  dayTitle,
  formatDayLabel,
  formatMinutes,
  groupCheckinsByDay,
  sessionWindow,
  totalMinutes,
} from "./visitTimes";

/** On the phone's clock. */
const at = (day: number, hour: number, minute = 0) =>
  new Date(2031, 0, day, hour, minute).getTime();
/**
 * Without `until` the visit is still open and its end is null.
 */
const visit = (id: string, from: number, until?: number): Checkin => ({
  id,
  checked_in_at: toServerTime(from),
  checked_out_at: until === undefined ? null : toServerTime(until),
});

test("visits stand under the day on which they began, the newest day and the earliest visit first", () => {
  const visits = [
    visit("open", at(3, 18)),
    visit("second", at(2, 20), at(2, 21)),
    visit("first", at(2, 9), at(2, 9, 59)),
    visit("backwards", at(2, 22), at(2, 21)),
    visit("past midnight", at(1, 23, 30), at(2, 1, 15)),
    { id: "unreadable", checked_in_at: "soon" },
  ];
  // The second day sums to 59 + 60 + 0 = 119, since a visit that ends before it began counts as
  // zero. The one past midnight keeps its 105 minutes under the first day, the open one has lasted
  // 25 minutes by 18:25, and the one with an unreadable start is left out.
  const days = groupCheckinsByDay(visits);
  expect(
    days.map(({ dayKey, sessions }) => [
      dayKey,
      sessions.map(({ id }) => id),
      totalMinutes(sessions, at(3, 18, 25)),
    ]),
  ).toEqual([
    ["2031-01-03", ["open"], 25],
    ["2031-01-02", ["first", "second", "backwards"], 119],
    ["2031-01-01", ["past midnight"], 105],
  ]);
  expect(sessionWindow(visit("", at(3, 18)))).toMatch(/^\S+.* → still here$/);
});

test("lengths are told in hours and minutes", () => {
  expect([0, 59, 60, 125].map(durationLabel)).toEqual(["0m", "59m", "1h 0m", "2h 5m"]);
  // Zero reads differently by function: durationLabel says "0m", formatMinutes a dash.
  expect([durationLabel(undefined), durationLabel("95"), formatMinutes(0)]).toEqual([
    "0m",
    "1h 35m",
    "—",
  ]);
});

test("a day is named by its distance, and with its year if that is another", () => {
  // This label follows the phone's language, so beyond the fixed words only the presence of the
  // year is checked. dayTitle is in fixed English and can be compared whole.
  const label = (day: string) => formatDayLabel(day, "2031-01-01");
  expect(label("2031-01-01")).toBe("Today");
  expect(label("2030-12-31")).toBe("Yesterday");
  expect(label("2030-12-30")).toMatch(/2030/);
  expect(formatDayLabel("2031-01-09", "2031-03-01")).not.toMatch(/2031/);
  expect(label("someday")).toBe("someday");

  expect(dayTitle("2031-01-01", "2031-01-01")).toBe("Today · Wed 1 Jan");
  expect(dayTitle("2030-12-31", "2031-01-01")).toBe("Tue 31 Dec 2030");
});
