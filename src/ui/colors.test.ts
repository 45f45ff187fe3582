/*
 * Pins what `colorOf` and `inkOf` return in the themes, mostly as exact hex strings.
 */
import { colorOf, inkOf } from "./colors";
import { themes } from "./themes";

test("given colours are exact on dark grounds and readable on the light one", () => {
  expect(colorOf(themes.dark, "amber")).toBe("#fbbf24");
  expect(colorOf(themes.classic, "#ffffff")).toBe("#ffffff");
  expect(colorOf(themes.dark, "success")).toBe(themes.dark.success);
  expect(colorOf(themes.light, "accent")).toBe(themes.light.accentDeep);
  // This grey has enough contrast already, so no darkening step runs.
  expect(inkOf(themes.light, "#525252")).toBe("#525252");
  // All are 4.5 to 1 in a muted box, by any contrast checker.
  expect(colorOf(themes.classic, "textDim")).toBe("#868cac");
  // `success` is a role listed in `marks`, so it is darkened like a named colour, by 4% a step.
  const inks = [colorOf(themes.light, "amber"), colorOf(themes.light, "success")];
  expect([...inks, inkOf(themes.light, "#7dd3fc")]).toEqual(["#836313", "#107635", "#416e83"]);
});
