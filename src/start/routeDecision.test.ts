/*
 * Checks the redirect of a visitor and of a signed-in user on the same route, where `undefined`
 * means staying: `battle/[id]` is open to both, but `battle/new` sends a visitor to the login.
 */
import { routeDecision } from "./routeDecision";

test.each([
  ["play/[id]", undefined, undefined],
  ["songs/chart/[id]", undefined, undefined],
  ["(drawer)/(tabs)/songs", "login", undefined],
  ["battle/[id]", undefined, undefined],
  ["battle/new", "login", undefined],
  ["[handle]", "login", undefined],
  ["", "login", undefined],
  ["(auth)/login", undefined, "home"],
  ["(auth)/reset-password", undefined, undefined],
])("at %j a visitor goes to %s and a user to %s", (route, visitor, user) => {
  const segments = route.split("/");
  expect(routeDecision({ segments, signedIn: false })).toBe(visitor);
  expect(routeDecision({ segments, signedIn: true })).toBe(user);
});
