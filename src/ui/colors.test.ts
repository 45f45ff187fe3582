import { colorOf, inkOf } from "./colors";
import { themes } from "./themes";

test("given colours are exact on dark grounds and readable on the light one", () => {
  expect(colorOf(themes.dark, "amber")).toBe("#fbbf24");
  expect(colorOf(themes.classic, "#ffffff")).toBe("#ffffff");
  expect(colorOf(themes.light, "accent")).toBe(themes.light.accentDeep);
  expect(inkOf(themes.light, "#525252")).toBe("#525252");
  // Both are 4.5 to 1 on that ground, by any contrast checker.
  expect([colorOf(themes.light, "amber"), inkOf(themes.light, "#7dd3fc")]).toEqual([
    "#8e6c14",
    "#447289",
  ]);
});
