/*
 * Checks the two pure functions that the background tracking relies on: reading a stored session,
 * and picking the position to report. Both get a fixed time, so the limits can be tested to the
 * millisecond.
 */
import { newestCheckinSample, parseBackgroundCheckinSession } from "./backgroundSession";

const now = 1_000_000_000;
const session = {
  userId: "u",
  checkinId: "c",
  clientSessionId: "p",
  checkedInAt: now - 600_000,
  expiresAt: now + 1,
  lastSentAt: 0,
};

// One wrong field spoils the whole session. An end equal to the check-in fails too, as it has to
// be later.
test.each([
  ["a whole one", {}, true],
  ["a number as text", { lastSentAt: "0" }, false],
  ["no check-in", { checkinId: "" }, false],
  ["no life time", { expiresAt: session.checkedInAt }, false],
])("a stored session: %s", (_, change, isWhole) => {
  const stored = { ...session, ...change };
  expect(parseBackgroundCheckinSession(JSON.stringify(stored))).toEqual(
    isWhole ? stored : undefined,
  );
});

test.each([null, "", "{", "null", "{}"])("a stored session: %j", (text) => {
  expect(parseBackgroundCheckinSession(text)).toBeUndefined();
});

const sample = (timestamp: number, latitude = 51, longitude = 0) => ({
  timestamp,
  coords: { latitude, longitude },
});

// Both limits are inclusive: 5,000 ms ahead and 120,000 ms old still pass. A null longitude has to
// be caught by the check for finite numbers, as `Math.abs(null)` is 0 and would pass for a valid
// one.
test.each([
  ["5 s ahead", sample(now + 5_000), true],
  ["more than 5 s ahead", sample(now + 5_001), false],
  ["2 min old", sample(now - 120_000), true],
  ["more than 2 min old", sample(now - 120_001), false],
  ["at the pole", sample(now, 90), true],
  ["beyond the pole", sample(now, 90.5), false],
  ["without a longitude", sample(now, 0, null as never), false],
])("a position %s", (_, only, isUsable) => {
  expect(newestCheckinSample([only], session, now)).toBe(isUsable ? only : undefined);
});

test("the newest position counts, unless it is from before the visit or already reported", () => {
  const [old, first, second] = [sample(now - 9), sample(now - 5), sample(now - 5)];
  // Of two equally new positions the earlier in the list wins; `toBe` tells the two equal objects
  // apart.
  expect(newestCheckinSample([old, first, second], session, now)).toBe(first);
  // A position has to be newer than the last report, not just as new.
  const reported = { ...session, lastSentAt: now - 5 };
  expect(newestCheckinSample([old, first, second], reported, now)).toBeUndefined();
  const later = { ...session, checkedInAt: now - 4 };
  expect(newestCheckinSample([old, first, second], later, now)).toBeUndefined();
});
