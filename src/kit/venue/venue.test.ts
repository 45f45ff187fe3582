/*
 * The venue's name goes only from the start, as a whole word, in capitals or not.
 */
import { cabinetName } from "./venue";

test.each([
  ["Corvane LX 2", "LX 2"],
  ["CORVANE Left", "Left"],
  ["The Corvane Left", "The Corvane Left"],
  ["Corvanery", "Corvanery"],
  ["", "Cabinet"],
  [undefined, "Cabinet"],
])("the cabinet %p is called %p", (name, shown) => {
  expect(cabinetName(name)).toBe(shown);
});
