/*
 * Checks that slashes at the end are dropped and escapes decoded.
 */
import { activeTool } from "./activeTool";

// "100%" ends in a broken escape, on which `decodeURIComponent` throws; the id then stays as it
// is.
test.each([
  ["/tools", ""],
  ["/tools/", ""],
  ["/tools/hypothetical-titles/", "hypothetical-titles"],
  ["/tools/a%20b", "a b"],
  ["/tools/100%", "100%"],
])("%s has the tool %j open", (pathname, id) => {
  expect(activeTool(pathname)).toBe(id);
});
