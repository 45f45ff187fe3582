import type { PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { todayAt } from "./today";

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
  ["Asia/Seoul", "2026-03-04T14:50Z", "2026-03-04T14:59Z", "2026-03-04 former"],
  ["Asia/Seoul", "2026-03-04T14:50Z", "2026-03-04T15:01Z", "2026-03-05 next"],
  ["Europe/London", "2026-03-04T14:50Z", "2026-03-04T15:01Z", "2026-03-04 former"],
  ["America/Los_Angeles", "2026-03-05T07:50Z", "2026-03-05T07:59Z", "2026-03-04 former"],
  ["America/Los_Angeles", "2026-03-05T07:50Z", "2026-03-05T08:01Z", "2026-03-05 next"],
  // Nobody has planned that far.
  ["Europe/London", "2026-03-04T14:50Z", "2026-03-06T09:00Z", "2026-03-06 undefined"],
  // The phone's clock is ahead of the service's.
  ["Europe/London", "2026-03-05T00:01Z", "2026-03-05T00:02Z", "2026-03-04 former"],
])("in %s, what was fetched at %s shows at %s: %s", (zone, fetchedAt, now, shown) => {
  const overview = overviewIn(zone, entry("2026-03-04", "former"));
  const today = todayAt(overview, Date.parse(fetchedAt), Date.parse(now));
  expect(`${today.day} ${today.entry?.text}`).toBe(shown);
});

test("a service that names only the day, or none, has no session to show", () => {
  const now = Date.parse("2026-03-04T12:00Z");
  expect(todayAt(overviewIn("UTC", "2026-03-04"), now, now)).toEqual({ day: "2026-03-04" });
  expect(todayAt(overviewIn("UTC", null), now, now + 86_400_000)).toEqual({ day: "" });
});
