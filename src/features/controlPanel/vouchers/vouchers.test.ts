/*
 * Pins down the plain voucher helpers: pence from a typed credit, the search, and the reward's
 * text.
 */
import { emptyIssue, grantBody, matches, rewardWithWorth } from "./vouchers";

// "soon" holds no number and "-5" is raised to 0. The same credit on a guest pass is worth
// nothing.
test.each([
  ["5.00", 500],
  ["12,50", 1250],
  ["4.999", 500],
  ["", 0],
  ["soon", 0],
  ["-5", 0],
])("a credit of %j is %j pence", (credit, pence) => {
  const form = { ...emptyIssue, credit };
  expect(grantBody({ ...form, kind: "fridge_credit" }).value_pence).toBe(pence);
  expect(grantBody({ ...form, kind: "guest_pass" }).value_pence).toBe(0);
});

test("a voucher is found by how its code begins, or by any part of the name", () => {
  const grant = { id: "ab12cd34", kind: "x", username: "Theo.Pads", status: "issued" as const };
  // "b12" is inside the code but not at its beginning, and "ab12cd3" is longer than the code's six
  // characters.
  const found = ["", " AB1", "b12", "ab12cd3", "pads"].filter((text) => matches(grant, text));
  expect(found).toEqual(["", " AB1", "pads"]);
});

test("a reward tells its worth only if it has one", () => {
  expect(rewardWithWorth({ kind: "towel_for_life", value_pence: 0 })).toBe("towel for life");
  expect(rewardWithWorth({ kind: "fridge_credit", value_pence: 250 })).toMatch(
    /^Fridge credit · .*2.50/,
  );
});
