/*
 * Rounding never moves up a unit: one byte below 1 MB reads "1024 KB".
 */
import { formatBytes } from "./labels";

test.each([
  [undefined, "—"],
  [0, "—"],
  [1023, "1023 B"],
  [1536, "2 KB"],
  [1024 ** 2 - 1, "1024 KB"],
  [1024 ** 2, "1.0 MB"],
  [1.25 * 1024 ** 2, "1.3 MB"],
])("%p bytes read %s", (bytes, text) => {
  expect(formatBytes(bytes)).toBe(text);
});
