import type { User } from "@/api/records/account";
import { canSeeCheckIn, canSeeControlPanel, canSeeDojoFridge, shouldShowNavItem } from "./access";
import { NAV_SECTIONS } from "./navigation";

const user = (facts: object) => ({ id: "1", username: "a", ...facts }) as User;

test.each([
  ["nobody", null, [false, false, false], 26],
  [
    "a player",
    user({ is_admin: "true", feature_access: ["checkin"], groups: "Corvane" }),
    [false, false, false],
    26,
  ],
  ["somebody let in", user({ feature_access: { checkin: true } }), [true, false, false], 27],
  ["a member", user({ groups: [{ id: 1 }, "  zudi \u00a0 DOZUDEZ "] }), [true, true, false], 27],
  ["a member by record", user({ groups: [{ name: "CORVANE" }] }), [true, true, false], 27],
  ["the venue's staff", user({ feature_access: { dojo_admin: 1 } }), [true, true, true], 28],
  ["an administrator", user({ is_admin: " 1 " }), [true, true, true], 28],
] as const)("%s sees what is theirs", (_, who, access, entries) => {
  expect([canSeeCheckIn(who), canSeeDojoFridge(who), canSeeControlPanel(who)]).toEqual(access);
  const listed = NAV_SECTIONS.flatMap((section) => section.items).filter((item) =>
    shouldShowNavItem(item, who),
  );
  expect(listed).toHaveLength(entries);
});

test("the build's flags hide entries from everybody", () => {
  const admin = user({ is_admin: true });
  expect(shouldShowNavItem({ stub: true }, admin, { showStubs: false })).toBe(false);
  expect(shouldShowNavItem({ access: "dojo-fridge" }, admin, { paymentsEnabled: false })).toBe(
    false,
  );
  expect(shouldShowNavItem({ access: "vip" }, null)).toBe(true);
});
