/*
 * Checks the wording of the status chip and the four counts against a fixed moment.
 */
import { calendarDay, customerCounts, statusChip } from "./rules";

/**
 * Months count from zero, so this is 10 June, 23:00 UTC. The late hour matters: 13 June is just
 * over two days off, yet has to read "3d".
 */
const now = Date.UTC(2026, 5, 10, 23);
const active = (covered_until?: string) => ({ membership: { status: "active", covered_until } });
const bank = { manual: { active: true } };
const grace = { membership: { status: "grace", renew_by: "2026-06-20" } };
const lapsed = { membership: { status: "lapsed" } };

test.each([
  [active("2026-06-10"), "Ends today"],
  [active("2026-06-13 00:00:00"), "Ends in 3d"],
  [active("2026-06-16"), `Member · to ${calendarDay("2026-06-16")}`],
  [active(), "Member · to —"],
  [grace, `Renew by ${calendarDay("2026-06-20")}`],
  [{ ...lapsed, ...bank }, "Bank member"],
  [lapsed, "Lapsed"],
  [{ membership: { status: "none" } }, "Visitor"],
])("%j is told as %p", (customer, label) => {
  expect(statusChip(customer, now).label).toBe(label);
});

test("whoever pays by bank is a member, and a lapsing one isn't", () => {
  const customers = [active("2026-06-12"), active(), grace, { ...lapsed, ...bank }, lapsed];
  // Active are the two with that status and the bank payer. Ending are 12 June and the one in
  // grace; a member without an end date isn't.
  expect(customerCounts(customers, now).map(({ value }) => value)).toEqual([3, 2, 0, 0]);
});
