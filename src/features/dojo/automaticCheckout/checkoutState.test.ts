/*
 * Checks the line, the start button and the permission flag that checkoutState derives from a
 * phone's status, each time for a member who is away and for one who is checked in.
 */
import { checkoutState } from "./checkoutState";

/**
 * Each status changes one field of an earlier one, so a case differs just in what it is about.
 */
const off = { enabled: false, permissionGranted: true, running: false };
const idle = { ...off, enabled: true };
const refused = { ...idle, permissionGranted: false };
const tracking = { ...idle, running: true };

test.each([
  ["not known", undefined, [undefined, undefined], "enable", false],
  ["off", off, ["off", "off"], "enable", false],
  ["on, without the permission", refused, ["needsSetup", "needsSetup"], "retry", true],
  ["on, and tracking", tracking, ["active", "active"], undefined, false],
])("%s", (_, status, [away, there], start, needsPermission) => {
  // Undefined stays undefined here, so a missing line or button is expected as such and not as a
  // key ending in "undefined".
  const told = (line?: string) => ({
    line: line && `checkin.auto.${line}`,
    start: start && `checkin.auto.${start}`,
    needsPermission,
  });
  expect(checkoutState(status, false)).toMatchObject(told(away));
  expect(checkoutState(status, true)).toMatchObject(told(there));
});

// The one status whose button depends on the visit: away it's ready, checked in it needs a retry.
test("once set up it has only to run while somebody is checked in", () => {
  expect(checkoutState(idle, false)).toMatchObject({
    line: "checkin.auto.ready",
    start: undefined,
  });
  expect(checkoutState(idle, true)).toMatchObject({
    line: "checkin.auto.needsSetup",
    start: "checkin.auto.retry",
  });
});
