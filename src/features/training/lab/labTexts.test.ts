/*
 * Pins down the edges of the lab's wording: rounding to zero, and the last value of each tier.
 */
import { difficultyHint, familiarityHint, fmtSigned } from "./labTexts";

test("a margin has a sign unless nothing is left of it", () => {
  expect([92.16, -115.97, -0.4, 0, -0.5, 1234.5].map(fmtSigned)).toEqual([
    "+92",
    "−116",
    "0",
    "0",
    "−1",
    "+1,235",
  ]);
});

// 8.4 would be shown as 8 but already belongs to the second hint, and 92.01 to the last.
test("hints follow the value itself and not the whole number that is shown", () => {
  expect([8, 8.4, 25, 50, 75, 92, 92.01].map(familiarityHint)).toEqual([
    "≈1–2 plays — brand new",
    "≈5–10 plays — starting to recognise",
    "≈5–10 plays — starting to recognise",
    "≈15–30 plays — somewhat familiar",
    "≈30–60 plays — well practiced",
    "≈60–100 plays — deeply familiar",
    "100+ plays — second nature",
  ]);
  // Each of the first three is the top level of its tier.
  expect([10, 15, 20, 21].map(difficultyHint)).toEqual([
    "Lv.10 — beginner territory",
    "Lv.15 — intermediate territory",
    "Lv.20 — advanced territory",
    "Lv.21 — expert territory",
  ]);
});
