import type { PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { dayOf, isNewDayDue, todayOn } from "./today";

const entry = (day: string, text: string): PlanDayEntry => ({
  day,
  text,
  type: "easy",
  status: "upcoming",
  skipped: false,
});

const overviewIn = (timezone: string, today: TrainingPlanOverview["today"]) =>
  ({
    settings: { timezone },
    today,
    week: [entry("2026-03-04", "former"), entry("2026-03-05", "next")],
  }) as unknown as TrainingPlanOverview;

test.each([
  // The day that began here is over at home.
  ["Asia/Seoul", "2026-03-04T14:59Z", "2026-03-04 former"],
  ["Asia/Seoul", "2026-03-04T15:01Z", "2026-03-05 next"],
  ["Europe/London", "2026-03-04T15:01Z", "2026-03-04 former"],
  ["America/Los_Angeles", "2026-03-05T07:59Z", "2026-03-04 former"],
  ["America/Los_Angeles", "2026-03-05T08:01Z", "2026-03-05 next"],
  // Nobody has planned that far.
  ["Europe/London", "2026-03-06T09:00Z", "2026-03-06 undefined"],
  // The phone's clock is behind the service's.
  ["Europe/London", "2026-03-03T23:59Z", "2026-03-04 former"],
])("in %s at %s, today is %s", (zone, now, shown) => {
  const overview = overviewIn(zone, entry("2026-03-04", "former"));
  const today = todayOn(dayOf(overview, Date.parse(now)), overview);
  expect(`${today.day} ${today.entry?.text}`).toBe(shown);
});

test.each([
  ["2026-03-04T23:50Z", "2026-03-04T23:59Z", false],
  ["2026-03-04T23:50Z", "2026-03-05T00:01Z", true],
  ["2026-03-05T00:01Z", "2026-03-05T00:02Z", true],
  // The service has had its time.
  ["2026-03-05T00:06Z", "2026-03-05T00:07Z", false],
])("told of the 4th at %s, the app at %s asks again: %s", (fetchedAt, now, isDue) => {
  const overview = overviewIn("Europe/London", "2026-03-04");
  expect(isNewDayDue(overview, Date.parse(fetchedAt), Date.parse(now))).toBe(isDue);
});

test("a service that names only the day, or none, has no session to show", () => {
  expect(todayOn("2026-03-04", overviewIn("UTC", "2026-03-04"))).toEqual({ day: "2026-03-04" });
  expect(todayOn("2026-03-05", overviewIn("UTC", null))).toEqual({ day: "" });
});
