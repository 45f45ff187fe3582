/*
 * Checks who may see which parts of the app, and that the navigation hides entries to match. The
 * facts about a user come in many shapes, so the table mixes well-formed ones with some that must
 * not count.
 */
import type { User } from "@/api/records/account";
import { canSeeCheckIn, canSeeControlPanel, canSeeDojoFridge, shouldShowNavItem } from "./access";
import { NAV_SECTIONS } from "./navigation";

/**
 * The cast lets through facts that the `User` type might refuse.
 */
const user = (facts: object) => ({ id: "1", username: "a", ...facts }) as User;

const entries = NAV_SECTIONS.flatMap((section) => section.items);

// Each row gives a name, the user, the expected check-in, fridge and control panel access, and the
// labels hidden from them. The text "true" grants nothing, while " 1 " does; group names match
// whatever their case and spacing.
test.each([
  ["nobody", null, [false, false, false], "Dojo, Control Panel"],
  [
    "a player",
    user({ is_admin: "true", feature_access: ["checkin"], groups: "Corvane" }),
    [false, false, false],
    "Dojo, Control Panel",
  ],
  [
    "somebody let in",
    user({ feature_access: { checkin: true } }),
    [true, false, false],
    "Control Panel",
  ],
  [
    "a member",
    user({ groups: [{ id: 1 }, "  zudi \u00a0 DOZUDEZ "] }),
    [true, true, false],
    "Control Panel",
  ],
  [
    "a member by record",
    user({ groups: [{ name: "CORVANE" }] }),
    [true, true, false],
    "Control Panel",
  ],
  ["the venue's staff", user({ feature_access: { dojo_admin: 1 } }), [true, true, true], ""],
  ["an administrator", user({ is_admin: " 1 " }), [true, true, true], ""],
] as const)("%s sees what is theirs", (_, who, access, hidden) => {
  expect([canSeeCheckIn(who), canSeeDojoFridge(who), canSeeControlPanel(who)]).toEqual(access);
  // Keeps the order of the sections, which the expected text must follow.
  const missing = entries.filter((item) => !shouldShowNavItem(item, who));
  expect(missing.map(({ label }) => label).join(", ")).toBe(hidden);
});

test("the build's flags hide entries from everybody", () => {
  // An administrator, so that only the flags can be what hides the entries.
  const admin = user({ is_admin: true });
  expect(shouldShowNavItem({ stub: true }, admin, { showStubs: false })).toBe(false);
  expect(shouldShowNavItem({ access: "dojo-fridge" }, admin, { paymentsEnabled: false })).toBe(
    false,
  );
  expect(shouldShowNavItem({ access: "vip" }, null)).toBe(true);
});
