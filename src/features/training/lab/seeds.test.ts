/*
 * Checks how the service's answer becomes slider positions, for good and for malformed input.
 */
import type { TrainingGap } from "@/api/records/training";
import { simulatePrinciple } from "./energyModel";
import { slidersFrom, startingSliders } from "./seeds";

// Goes there and back: level 13 puts difficulty at 40, and 5 + 40 / 5 is 13 again.
test("the service's target is the chart's level", () => {
  for (const level of [5, 6, 13, 18, 25]) {
    expect(simulatePrinciple(slidersFrom({ selection: { target_level: level } })).level).toBe(
      level,
    );
  }
  // Levels outside 5 to 25 stop at the slider's ends.
  expect(
    [3, 28].map((target_level) => slidersFrom({ selection: { target_level } }).difficulty),
  ).toEqual([0, 100]);
});

test("odd answers leave sliders that work", () => {
  // Present but unreadable text counts as 0; only missing values keep their start.
  const supply = {
    pattern_recognition: 130,
    movement_control: -5,
    speed_reserve: "72",
    stamina_reserve: "much",
  };
  expect(slidersFrom({ concepts: { supply }, selection: { target_level: 0 } })).toEqual({
    difficulty: 50,
    pattern: 100,
    movement: 0,
    speed: 72,
    stamina: 0,
  });
  expect(slidersFrom({ concepts: { supply: { speed_reserve: 33.333 } } }).speed).toBe(33.333);
  for (const odd of [
    null,
    "no",
    [],
    { concepts: 3, selection: "18" },
    { concepts: { supply: null } },
  ]) {
    expect(slidersFrom(odd as TrainingGap)).toEqual(startingSliders);
  }
});
