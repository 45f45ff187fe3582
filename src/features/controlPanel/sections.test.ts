/*
 * Checks which section controlPanelView shows and how many it offers, for full administrators,
 * venue staff and people with neither right.
 */
import type { User } from "@/api/records/account";
import { controlPanelView } from "./sections";

const person = (facts: Partial<User>) => ({ id: "1", username: "a", ...facts });
const full = person({ is_admin: 1, feature_access: { dojo_admin: 1 } });
const venue = person({ is_admin: false, feature_access: { dojo_admin: true } });

// 27 is the number of all sections and 10 of those marked venue, so adding a section changes these
// counts.
test.each([
  [full, undefined, "tournaments", 27],
  [full, "reports", "reports", 27],
  [venue, undefined, "venue-access", 10],
  [venue, "reports", "venue-access", 10],
  [venue, "stats", "stats", 10],
  [venue, "nonsense", "venue-access", 10],
])("%j with the section %p sees %s of %i", (user, requested, key, count) => {
  const view = controlPanelView(user, requested);
  expect([view?.shown.value, view?.offered.length]).toEqual([key, count]);
});

// An array that names the feature grants nothing.
test.each([null, person({}), person({ feature_access: ["dojo_admin"] as never })])(
  "%j sees none",
  (user) => expect(controlPanelView(user, "stats")).toBeUndefined(),
);
