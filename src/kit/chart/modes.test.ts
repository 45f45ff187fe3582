import { getBadgeLabel, getModeShort, MODE_GRADIENTS, modeGradient, normalizeMode } from "./modes";

test.each([
  ["Double", 22, "22"],
  ["Single", "17.5", "17"],
  ["CoOp", "3", "C3"],
  ["coop", 3, "3"],
  ["UCS", 15, "UCS"],
  ["user custom step", 15, "UCS"],
  ["Single", "", "?"],
  ["Single", 0, "?"],
  ["Single", "??", "??"],
  [undefined, undefined, "?"],
])("the badge of %j %j says %s", (mode, level, label) => {
  expect(getBadgeLabel(mode, level)).toBe(label);
});

test("mode names: short letters are lenient, colours are not", () => {
  expect(["CoOp", " double", "", null].map(getModeShort)).toEqual(["C", "D", "X", "X"]);
  expect(modeGradient("Single")).toBe(MODE_GRADIENTS.Single);
  expect(["single", "constructor", null].map(modeGradient)).toEqual(
    Array(3).fill(MODE_GRADIENTS.CoOp),
  );
  expect([" Singles", "d", "CoOp", "UCS", null].map(normalizeMode)).toEqual([
    "single",
    "double",
    "",
    "",
    "",
  ]);
});
