/*
 * Checks the limits of the height and the wrap-around at both ends.
 */
import { slideHeight, wrapIndex } from "./slides";

test("slides are as high as their width allows, and go round", () => {
  // 168 is raised to 180, 201.6 rounds to 202 and 268.8 is cut to 260.
  expect([300, 360, 480].map(slideHeight)).toEqual([180, 202, 260]);
  expect([-1, 1, 3].map((index) => wrapIndex(index, 3))).toEqual([2, 1, 0]);
});
