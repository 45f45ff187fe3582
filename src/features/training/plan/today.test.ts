/*
 * Checks which entry stands under "today" for a given day, and when an overview is due to be
 * fetched again after midnight in the plan's time zone. Both run against a small overview whose
 * week holds 3 to 5 March 2026, with only the zone and the day the service tells of changing.
 */
import type { PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { isNewDayDue, todayOn } from "./today";

const entry = (day: string, text: string): PlanDayEntry => ({
  day,
  text,
  type: "easy",
  status: "upcoming",
  skipped: false,
});

/**
 * Only some fields are filled in, hence the cast through unknown. There is no upcoming list, so a
 * day beyond the week finds no entry.
 */
const overviewIn = (timezone: string, today: TrainingPlanOverview["today"]) =>
  ({
    settings: { timezone },
    today,
    week: [
      entry("2026-03-03", "before"),
      entry("2026-03-04", "former"),
      entry("2026-03-05", "next"),
    ],
  }) as unknown as TrainingPlanOverview;

test.each([
  ["2026-03-04", "2026-03-04 former"],
  // The answer is of yesterday, or the player has flown east.
  ["2026-03-05", "2026-03-05 next"],
  // Nobody has planned that far.
  ["2026-03-06", "2026-03-06 undefined"],
  // West of the plan's zone.
  ["2026-03-03", "2026-03-03 before"],
])("on %s, today is %s", (day, shown) => {
  const today = todayOn(day, overviewIn("Europe/London", entry("2026-03-04", "former")));
  expect(`${today.day} ${today.entry?.text}`).toBe(shown);
});

// Midnight comes at 15:00Z in Seoul and at 08:00Z in Los Angeles. In London, an answer fetched at
// 00:01Z still counts as an old one, since five minutes of grace put it back to 23:56 on the 4th;
// one fetched at 00:06Z lands at 00:01 on the 5th, so it isn't asked for again.
test.each([
  ["Europe/London", "2026-03-04T23:50Z", "2026-03-04T23:59Z", false],
  ["Europe/London", "2026-03-04T23:50Z", "2026-03-05T00:01Z", true],
  ["Europe/London", "2026-03-05T00:01Z", "2026-03-05T00:02Z", true],
  // The service has had its time.
  ["Europe/London", "2026-03-05T00:06Z", "2026-03-05T00:07Z", false],
  ["Asia/Seoul", "2026-03-04T14:50Z", "2026-03-04T14:59Z", false],
  ["Asia/Seoul", "2026-03-04T14:50Z", "2026-03-04T15:01Z", true],
  ["America/Los_Angeles", "2026-03-05T07:50Z", "2026-03-05T07:59Z", false],
  ["America/Los_Angeles", "2026-03-05T07:50Z", "2026-03-05T08:01Z", true],
])("in %s, told of the 4th at %s, the app at %s asks again: %s", (zone, fetchedAt, now, isDue) => {
  const overview = overviewIn(zone, "2026-03-04");
  expect(isNewDayDue(overview, Date.parse(fetchedAt), Date.parse(now))).toBe(isDue);
});

test("a service that names only the day, or none, has no session to show", () => {
  // toEqual passes over keys that are undefined, so the absent entry needn't be listed.
  expect(todayOn("2026-03-04", overviewIn("UTC", "2026-03-04"))).toEqual({ day: "2026-03-04" });
  expect(todayOn("2026-03-05", overviewIn("UTC", null))).toEqual({ day: "" });
});
