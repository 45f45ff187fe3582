/*
 * Checks the pure functions behind the bookings panel: reading clocks and forms, splitting lists,
 * and the sentences shown to the admin. The samples sit on the edges, such as summer time,
 * midnight, a booking that ends this very moment and missing attendance.
 */
import {
  attendanceText,
  blockBody,
  blockSpan,
  checkRules,
  clearedText,
  clearQuestion,
  parseClock,
  splitBookings,
} from "./rules";

const machines = [{ id: 4, name: "Corvane LX 1" }];
/**
 * An hour alone is enough, so "2" is 02:00. The spaces around the reason must go.
 */
const form = { day: "2026-07-14", from: "00:30", to: "2", cabinet: "4", reason: " Repair " };

test("a block is given by London's clocks, also in summer", () => {
  // London is an hour ahead of UTC in July, so 00:30 on the 14th is 23:30 on the 13th for the
  // service.
  const body = blockBody(form, machines);
  expect(body).toEqual({
    machine_id: 4,
    starts_at: "2026-07-13 23:30:00",
    ends_at: "2026-07-14 01:00:00",
    reason: "Repair",
  });
  // And back again: the label must name the 14th, though the service's time says the 13th.
  if (body)
    expect(blockSpan({ id: "1", ...body }, machines)).toMatch(/^Corvane .* 14 .* 00:30–02:00$/);
  // Midnight at the end of the 14th in London is 23:00 UTC of the same day.
  expect(blockBody({ ...form, to: "24:00" }, machines)?.ends_at).toBe("2026-07-14 23:00:00");
});

test("only a block for both cabinets closes both", () => {
  expect(blockBody({ ...form, cabinet: "all" }, machines)?.machine_id).toBeNull();
  // A cabinet that isn't in the list stays as it was given. Null would close both.
  expect(blockBody({ ...form, cabinet: "9" }, machines)?.machine_id).toBe("9");
});

test.each(["25:00", "9:5", "10.30", "", "10:60"])("%j is no time", (text) => {
  expect(parseClock(text)).toBeUndefined();
});

/**
 * The empty limit is on purpose: it counts as 0, which is allowed.
 */
const rules = {
  no_show_grace_minutes: "15",
  no_show_limit: "",
  no_show_window_days: "30",
  pause_days: "7",
};

// In the last case two fields are wrong, and the one that comes first in ruleFields is reported.
test.each([
  [{}, undefined],
  [{ no_show_grace_minutes: "4" }, "Check-in grace must be a whole number from 5 to 60."],
  [
    { no_show_window_days: "91", pause_days: "7.5" },
    "The strike window must be a whole number from 1 to 90.",
  ],
])("rules with %j: %s", (changes, refusal) => {
  expect(checkRules({ ...rules, ...changes })).toBe(refusal);
});

const booking = {
  id: 1,
  machine_id: 4,
  day: "2026-01-14",
  starts_at: "2026-01-14 18:00:00",
  ends_at: "2026-01-14 19:00:00",
  minutes: 60,
  status: "no_show",
};

test("a booking that ends now is still to come", () => {
  const later = { ...booking, ends_at: "2026-01-14 19:30:00" };
  // Exactly the end of the later booking. In January London's clocks agree with UTC, so 19:30 is
  // the same for both.
  const { upcoming, past } = splitBookings([booking, later], Date.UTC(2026, 0, 14, 19, 30));
  expect([upcoming, past]).toEqual([[later], [booking]]);
});

// An empty record says that nothing was synced, while null says nothing at all.
test.each([
  [{ plays: 2, checkin_at: "2026-01-14 18:40:00" }, "2 plays synced during it, checked in 18:40"],
  [{ plays: 0, checkin_at: "2026-01-14 18:40:00" }, "Checked in 18:40"],
  [{ plays: 1 }, "1 play synced during it"],
  [{}, "Nothing synced from that time yet"],
  [null, ""],
])("%j reads %j", (attendance, shown) => {
  expect(attendanceText({ ...booking, attendance })).toBe(shown);
});

test("what is asked and told when no-shows are cleared", () => {
  const luna = {
    user_id: 1,
    username: "luna",
    strikes: 2,
    paused_until: "2026-01-20",
    bookings: [],
  };
  // One strike and no pause, so together with luna there are three strikes but a single pause to
  // lift.
  const dax = { ...luna, username: "dax", strikes: 1, paused_until: null };
  expect(clearQuestion([luna, dax])[1]).toMatch(/^3 no-shows across 2 members, lifting 1 pause\. /);
  expect(clearQuestion([luna, dax], dax)[1]).toMatch(/^1 no-show\. dax can book/);
  expect(clearedText({ cleared: 1, attended: 1, members: [{}] })).toMatch(
    /The member has been told\.$/,
  );
  expect(clearedText({ cleared: 0 })).toBe("Nothing to clear.");
});
