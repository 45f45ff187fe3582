/*
 * Checks how a mode and level are chosen, stepped through and switched, using small lists of
 * levels instead of an answer from the service. Most cases share `levels`, in which all three
 * modes are offered and each has a different range.
 */
import { DEFAULT_TIER_SETTINGS } from "@/kit/chart/tierSettings";
import { choosePlace, nearestLevel, neighbours, offeredLevels, switchMode } from "./place";

/**
 * Both ends are included: `upTo(2, 5)` gives the levels 2, 3, 4 and 5.
 */
const upTo = (low: number, high: number) =>
  Array.from({ length: high - low + 1 }, (_, index) => ({ level: low + index }));
const meta = {
  levels_by_mode: { Single: upTo(1, 26), Double: upTo(4, 28), CoOp: upTo(2, 5) },
  default_mode: "Single",
  default_level: 18,
};
const levels = offeredLevels(meta, true);

// `meta` suggests Single, so the Double of the first case comes from the default settings, which
// go before it. In the last case the suggested 18 replaces the 16 that Single would otherwise
// start at.
test.each([
  ["the usual mode at the suggested level", {}, "Double 18"],
  ["the last mode and level", { lastMode: "Single", lastLevel: 20 }, "Single 20"],
  ["co-op, whose levels count players", { lastMode: "CoOp", lastLevel: 3 }, "CoOp 3"],
  ["the nearest level that there is", { lastMode: "Single", lastLevel: 28 }, "Single 26"],
  ["the chosen default", { defaultMode: "Single" }, "Single 18"],
] as const)("the tab opens on %s", (_, stored, expected) => {
  const { mode, level } = choosePlace(levels, meta, { ...DEFAULT_TIER_SETTINGS, ...stored }) ?? {};
  expect(`${mode} ${level}`).toBe(expected);
});

test("what isn't offered isn't chosen", () => {
  // Co-op is left out here, so the next wish, Double, is taken. The stored level 5 still counts,
  // and Double has it.
  const stored = { ...DEFAULT_TIER_SETTINGS, lastMode: "CoOp", lastLevel: 5 } as const;
  expect(choosePlace(offeredLevels(meta, false), meta, stored)).toEqual({
    mode: "Double",
    level: 5,
  });
  // An empty list takes Double out of the offer. A suggested level has to be above 8 to be used,
  // so 8 gives way to Single's usual 16.
  const few = { levels_by_mode: { Single: upTo(3, 20), Double: [] }, default_level: 8 };
  expect(choosePlace(offeredLevels(few, true), few, DEFAULT_TIER_SETTINGS)).toEqual({
    mode: "Single",
    level: 16,
  });
  expect(choosePlace(offeredLevels({}, true), {}, DEFAULT_TIER_SETTINGS)).toBeUndefined();
});

test("of two equally near levels the first one wins", () => {
  // Both are 1 away from 20, so only their order in the list decides.
  expect(nearestLevel([19, 21], 20)).toBe(19);
  expect(nearestLevel([21, 19], 20)).toBe(21);
});

test("a level has neighbours up to the ends of the list", () => {
  expect(neighbours(levels, { mode: "CoOp", level: 2 })).toEqual({ previous: undefined, next: 3 });
  expect(neighbours(levels, { mode: "CoOp", level: 5 })).toEqual({ previous: 4, next: undefined });
});

// Co-op has no 18, so its nearest level, 5, is shown while 18 is handed on as `remembered`.
// Without that, the last step would look for 5 in Double, and find it.
test("the round through the modes ends at the level where it began", () => {
  const single = switchMode(levels, { mode: "Double", level: 18 }, undefined);
  expect(single?.place).toEqual({ mode: "Single", level: 18 });
  const coOp = single && switchMode(levels, single.place, single.remembered);
  expect(coOp?.place).toEqual({ mode: "CoOp", level: 5 });
  const double = coOp && switchMode(levels, coOp.place, coOp.remembered);
  expect(double?.place).toEqual({ mode: "Double", level: 18 });

  // With a single mode the round leads straight back to it, which counts as no change.
  const only = offeredLevels({ levels_by_mode: { Double: upTo(4, 28) } }, true);
  expect(switchMode(only, { mode: "Double", level: 18 }, undefined)).toBeUndefined();
});
