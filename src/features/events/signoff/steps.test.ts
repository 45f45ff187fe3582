/*
 * Checks the pure rules behind the sign-off steps: their order, the step a guest starts at, and
 * when a waiver is complete.
 */
import type { EventRequirement } from "@/api/records/events";
import { nothingTyped, openingStep, orderedRequirements, waiverValid } from "./steps";

const requirement = (id: number, needs_signature: boolean, sort_order: number) =>
  ({ id, kind: "rules", title: "", needs_signature, sort_order }) as EventRequirement;
const video = requirement(7, false, 0);
/**
 * The waiver and the rules share a sort order of 1, so their ids decide, and 3 comes before 5.
 */
const waiver = requirement(3, true, 1);
const rules = requirement(5, true, 1);

test("steps come in the host's order", () => {
  const requirements = [rules, waiver, video];
  expect(orderedRequirements({ id: 1, requirements })).toEqual([video, waiver, rules]);
  // The caller's array keeps its order, because the sorting is done on a copy.
  expect(requirements[0]).toBe(rules);
});

// The last column is an index into video, waiver, rules. With only 5 signed, the waiver at 1 is
// still open; with both signed, 3 is one past the last document.
test.each([
  ["nothing signed", [], 0],
  ["the first one signed", [3], 2],
  ["only the last one signed", [5], 1],
  ["all signed", [3, 5], 3],
])("opens at what is next: %s", (_, signed, step) => {
  expect(openingStep([video, waiver, rules], signed)).toBe(step);
});

const filled = {
  signed_name: "Ada Example",
  date_of_birth: "1998-13-45",
  address: "Dock 1",
  email: " a@b.c ",
  emergency_name: "Bo",
  emergency_relationship: "friend",
  emergency_phone: "1",
};

test.each([
  [{}, true],
  [{ date_of_birth: "1998-4-21" }, false],
  [{ date_of_birth: "1998/04/21" }, false],
  [{ email: "ada@example" }, false],
  [{ email: "ada@home@example.com" }, false],
  [{ emergency_phone: "  " }, false],
  [nothingTyped.waiver, false],
])("a waiver with %j is complete: %s", (change, isValid) => {
  expect(waiverValid({ ...filled, ...change })).toBe(isValid);
});
