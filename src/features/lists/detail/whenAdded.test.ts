/*
 * Checks the wording of an age on both sides of each limit: a minute, a day and a week.
 */
import { whenAdded } from "./whenAdded";

const minute = 60_000;
const hour = 60 * minute;

test("only days are said with “ago”, and a week has its date", () => {
  // Months count from 0, so this is noon on 10 March in local time. Noon keeps the date seven days
  // earlier at 3 March even if the clocks change by an hour in between.
  const now = new Date(2026, 2, 10, 12).getTime();
  const cases = [
    [-10_000, "just now"],
    [minute - 1, "just now"],
    [minute, "1m"],
    [24 * hour - 1, "23h"],
    [24 * hour, "1d ago"],
    [7 * 24 * hour - 1, "6d ago"],
    [7 * 24 * hour, new Date(2026, 2, 3).toLocaleDateString()],
  ] as const;
  for (const [age, label] of cases) expect([age, whenAdded(now - age, now)]).toEqual([age, label]);
});
