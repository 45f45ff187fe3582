import { formatBytes, formatReleased } from "./labels";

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

test.each([
  ["2025-01-05T12:00:00Z", "Jan 5, 2025"],
  ["2025-01-05", "Jan 5, 2025"],
  ["soon", ""],
  [undefined, ""],
])("a release of %p reads %j", (releasedAt, text) => {
  expect(formatReleased(releasedAt)).toBe(text);
});
