/*
 * Pins the grid for one window size, where 800 * 0.52 puts the horizon at 416.
 */
import { floorLines } from "./floorGrid";

test("the floor of a 400 by 800 window", () => {
  const { horizon, lines } = floorLines(400, 800);
  expect(horizon).toBe(416);
  expect(lines[0]).toEqual({ x1: -140, y1: 800, x2: 200, y2: 416 });
  expect(lines[12]?.x1).toBe(540);
  // Index 13 is the first line across: 416 + 384 / 81 is about 420.7.
  expect(lines[13]?.y1).toBeCloseTo(420.7, 1);
  expect(lines.at(-1)?.y1).toBe(800);
});
