/*
 * Pins the wording of the belts texts through plain function calls, above all where a part is
 * missing, zero or switched off.
 */
import { founderWords, longDate, membershipLine, rewardText } from "./words";

test("days are told by the calendar of UTC, and what is no day as it came", () => {
  // The time is cut off before the day is read, so half past eleven at night can't push the date
  // to the 6th.
  expect(longDate("2025-03-05 23:30:00")).toBe("5 March 2025");
  expect(longDate("soon")).toBe("soon");
});

// The rows cover a credit with a sum, a credit of zero, which shows none, a sum on another kind,
// which is ignored, and a kind told by its own words.
test.each([
  [{ kind: "fridge_credit", value_pence: 250 }, "Fridge credit · £2.50"],
  [{ kind: "fridge_credit", value_pence: 0 }, "Fridge credit"],
  [{ kind: "guest_pass", value_pence: 500 }, "Bring a friend — free entry"],
  [{ kind: "free_song_pick" }, "free song pick"],
])("%j is called %s", (grant, text) => {
  expect(rewardText({ id: "1", ...grant })).toBe(text);
});

test("a membership of one month has no s", () => {
  expect(membershipLine({ member_since: "2026-11-02", tenure_months: 1 })).toBe(
    "Member since 2 November 2026 — 1 month and counting.",
  );
});

test("founders are greeted, others invited while the window is open and the app sells", () => {
  const founder = { is_founder: true, window_open: false, window_end: "2027-01-31" };
  expect(founderWords(founder, false)?.text).toMatch(/again after 31 January 2027\.$/);
  expect(founderWords({ is_founder: true }, true)?.text).toMatch(/be earned again\.$/);

  const open = { window_open: true, window_end: "2027-01-31" };
  expect(founderWords(open, true)?.kicker).toBe("FOUNDER WINDOW CLOSES 31 JANUARY 2027");
  expect(founderWords({ window_open: true }, true)?.kicker).toBe("FOUNDER WINDOW");
  // The same open window as above, but with payments off there is no invitation.
  expect(founderWords(open, false)).toBeUndefined();
  expect(founderWords({ window_open: false }, true)).toBeUndefined();
});
