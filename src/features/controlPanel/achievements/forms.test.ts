/*
 * Checks the form rules without rendering anything: which characters a key keeps, what only new
 * records need, and how a threshold is judged and sent.
 */
import type { PickedImage } from "@/platform/images";
import { achievementKey, checkSeries, checkTier, tierForm, tierValues } from "./forms";

test("a key keeps small letters, digits and its two signs", () =>
  expect(achievementKey("Pumps Received-2_ü!")).toBe("pumpsreceived-2_"));

test("only a new series needs a key", () => {
  // The same values are refused for a new series and pass once an existing one is given.
  const values = { key: "", name: "Pumps", description: "" };
  expect(checkSeries(values)).toMatch(/unique key/);
  expect(checkSeries(values, { id: 1, key: "pumps" })).toBe(false);
});

/**
 * The padded name and the leading zeros are there to be normalised, to `First` and `7`.
 */
const tier = { ...tierValues(), name: " First ", threshold: "007" };
const image = { uri: "file:///badge.png" } as PickedImage;

test.each(["", "0", "-3", "ten"])("a threshold of %j is refused", (threshold) =>
  expect(checkTier({ ...tier, image, threshold })).toMatch(/positive threshold/),
);

test("only a new tier needs a badge", () => {
  expect(checkTier(tier)).toMatch(/badge image/);
  expect(checkTier({ ...tier, image })).toBe(false);
  expect(checkTier(tier, { id: 1 })).toBe(false);
});

test.each([
  ["007", "7"],
  ["2.9", "2"],
  [" 50 songs", "50"],
])("a threshold of %j is sent as %s, without the picture that stays", (threshold, sent) => {
  // Comparing the whole list of entries also proves that no `image` entry is added.
  expect([...tierForm({ ...tier, threshold })]).toEqual([
    ["name", "First"],
    ["description", ""],
    ["threshold", sent],
  ]);
});
