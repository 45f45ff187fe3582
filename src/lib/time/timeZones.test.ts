/*
 * Repeats the same checks of days, months, ages and events with the process set to four zones in
 * turn. The zone is set before each group and put back after the last. Phone days are built from
 * local date parts and the service's times from UTC, so the same expectations hold in each zone.
 */
import { runInThisContext } from "node:vm";
import { formatMemberSince, getAge } from "../people";
import { lastSeenLabel } from "./ages";
import { dayLabel } from "./dates";
import { addDays, todayKey } from "./days";
import { groupEventsByDay } from "./eventDays";
import { parseServerTime } from "./instants";
import { buildMonthGrid, monthKeyOf, monthTitle } from "./months";
import { ukClock, ukTodayKey } from "./venueClock";

// Jest hands its tests a copy of the environment, and only Node's own sets the zone.
const { env } = runInThisContext("process") as NodeJS.Process;
/**
 * Read while the file loads, before a `beforeAll` can overwrite it.
 */
const ownZone = env.TZ;

afterAll(() => {
  // Assigning undefined would store the text "undefined" as the zone, so an unset one is deleted.
  if (ownZone) env.TZ = ownZone;
  else delete env.TZ;
});

/**
 * Noon keeps its date when the clocks change by an hour, which a time near midnight may not.
 */
const noon = (year: number, month: number, day: number) =>
  new Date(year, month - 1, day, 12).getTime();

// In Cairo the clocks change at midnight, so one day a year begins at one.
describe.each(["Europe/London", "Asia/Seoul", "America/New_York", "Africa/Cairo"])(
  "on a phone in %s",
  (zone) => {
    beforeAll(() => {
      env.TZ = zone;
      // Without this, a zone that had not taken effect would let the tests run in the machine's
      // own.
      expect(new Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
    });

    test("the service and the venue keep their own time", () => {
      const time = parseServerTime(" 2025-07-01 23:30:00 ");
      expect(time).toBe(Date.UTC(2025, 6, 1, 23, 30));
      // London is an hour ahead in July, so 23:30 UTC is already half past midnight on the 2nd.
      expect([ukTodayKey(time), ukClock(time)]).toEqual(["2025-07-02", "00:30"]);
      expect(parseServerTime("2025-07-01T12:00:00")).toBe(noon(2025, 7, 1));
    });

    test("days are counted whole, also when the clocks change", () => {
      for (let day = 1; day <= 365; day++) {
        // `day` runs past the end of January: day 32 is 1 February, as Date carries it over.
        const now = noon(2025, 1, day);
        const today = addDays("2024-12-31", day);
        expect(todayKey(now)).toBe(today);
        expect(dayLabel(today, now)).toBe("Today");
        expect(dayLabel(addDays(today, -1), now)).toBe("Yesterday");
        expect(lastSeenLabel(addDays(today, -6), now)).toBe("6 days ago");
      }
    });

    test("days and months have their own names", () => {
      // Names come from the default locale, so the test does not depend on the machine's language.
      const name = (options: Intl.DateTimeFormatOptions) =>
        new Date(2025, 2, 1).toLocaleDateString(undefined, options);
      const month = name({ month: "short" });
      expect(dayLabel("2025-03-01", noon(2025, 2, 28))).toBe(
        `${name({ weekday: "short" })} 1 ${month}`,
      );
      expect(dayLabel("2025-03-01", noon(2026, 3, 1))).toBe(`1 ${month} 2025`);
      expect(monthTitle(monthKeyOf(noon(2025, 3, 1)))).toBe(
        name({ month: "long", year: "numeric" }),
      );
      expect(formatMemberSince("2025-03-01")).toBe(
        `Joined ${name({ month: "short", year: "numeric" })}`,
      );
    });

    test.each([
      [2025, 3, "2025-02-24"],
      [2025, 4, "2025-03-31"],
      [2025, 9, "2025-09-01"],
      [2025, 11, "2025-10-27"],
      [2026, 2, "2026-01-26"],
    ])("the grid of %i-%i begins on %s and leaves no day out", (year, month, first) => {
      const grid = buildMonthGrid(noon(year, month, 28), `${year}-0${month}-02`);
      // All 42 keys must follow each other: a day skipped or doubled at a clock change would shift
      // the rest.
      expect(grid.map((day) => day.key)).toEqual(
        Array.from({ length: 42 }, (_, day) => addDays(first, day)),
      );
      // `month` counts from one here, so day 0 of it is the last day of the month meant: 28 for
      // February 2026.
      expect(grid.filter((day) => day.inMonth)).toHaveLength(new Date(year, month, 0).getDate());
    });

    test("one is a year older from the birthday on", () => {
      expect(getAge("2000-03-10", noon(2026, 3, 9))).toBe(25);
      expect(getAge("2000-03-10", noon(2026, 3, 10))).toBe(26);
    });

    test("events stand on the phone's days", () => {
      // Evening to early morning on the phone, written in UTC. In Cairo, 25 April 2025 is the day
      // that begins at one.
      const event = {
        id: "1",
        title: "Night",
        starts_at: new Date(2025, 3, 24, 20).toISOString(),
        ends_at: new Date(2025, 3, 25, 2).toISOString(),
      };
      expect([...groupEventsByDay([event]).keys()]).toEqual(["2025-04-24", "2025-04-25"]);
    });
  },
);
