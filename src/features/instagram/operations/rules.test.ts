/*
 * Checks how raw Instagram records become text: metric values, watch times, trends, captions,
 * formats, permissions and capabilities. The functions are pure, so each case is an input with the
 * exact result. Many rows hold values that are absent or of an unexpected type, which must give a
 * readable text or be left out.
 */
import type { InstagramMedia, InstagramMetricValue } from "@/api/records/instagram";
import {
  capabilitiesOf,
  mediaFormat,
  metricTrendPoints,
  metricValue,
  scopesOf,
  shortMediaCaption,
  watchTime,
} from "./rules";

// Rows without a name are tested as "reach". Zero is a value, while an empty string is not. Of an
// object just the numeric parts are shown, and "Available" remains if it has none. A skip rate up
// to 1 is read as a share, so 0.253 gives 25.3%, but 37 is already a percentage.
test.each<[value: InstagramMetricValue | undefined, text: string, name?: string]>([
  [0, "0"],
  [1234.56, "1,234.6"],
  ["12", "12"],
  ["n/a", "n/a"],
  ["", "Unavailable"],
  [undefined, "Unavailable"],
  [{ follower: 10, non_follower: "30", note: "x" }, "follower 10 · non follower 30"],
  [{ note: "x" }, "Available"],
  [4_500, "4.5 sec", "ig_reels_avg_watch_time"],
  [0.253, "25.3%", "reels_skip_rate"],
  [1, "100%", "reels_skip_rate"],
  [37, "37%", "reels_skip_rate"],
])("a metric of %j is %p", (value, text, name = "reach") => {
  expect(metricValue({ name, total_value: { value } })).toBe(text);
});

// A null total counts as none, and the last entry of the list is taken as the latest.
test("without a total, the latest value counts", () => {
  const values = [{ value: 3 }, { value: 5 }];
  expect(metricValue({ name: "reach", total_value: { value: null }, values })).toBe("5");
  expect(metricValue({ name: "reach", values: [] })).toBe("Unavailable");
});

// 59,600 ms is under a minute, so it is rounded within seconds and gives "60 sec". 119,700 ms is
// rounded to 120 seconds before it is split, which avoids "1m 60s".
test.each([
  [42_000, "42 sec"],
  [59_600, "60 sec"],
  [60_000, "1m 0s"],
  [119_700, "2m 0s"],
  [125_000, "2m 5s"],
])("%p ms last %p", (ms, text) => {
  expect(watchTime(ms)).toBe(text);
});

test("a trend leaves out what has no day or is no number", () => {
  const end_time = "2026-03-01T23:59:59+0000";
  // Just the first entry has both a day and a number, and its "7" becomes 7. The others lack a
  // day, hold a word or hold parts.
  const values = [
    { value: "7", end_time },
    { value: 8 },
    { value: "many", end_time },
    { value: { follower: 1 }, end_time },
  ];
  expect(metricTrendPoints({ name: "reach", values })).toEqual([{ timestamp: end_time, value: 7 }]);
});

test("a long caption is cut on one line", () => {
  const short = (caption: string) =>
    shortMediaCaption({ id: "123", media_type: "VIDEO", caption }, 12);
  // The limit is 12 characters. "Twelve signs" has exactly 12 and stays whole. The longer text
  // gives up one place to the ellipsis, and the space before it is dropped. A blank caption falls
  // back to type and id.
  expect(short("Two\n\nlines ")).toBe("Two lines");
  expect(short("Twelve signs")).toBe("Twelve signs");
  expect(short("Ten signs. And more")).toBe("Ten signs.…");
  expect(short(" ")).toBe("video · 123");
});

test.each<[Partial<InstagramMedia>, string]>([
  [{ media_type: "VIDEO", media_product_type: "REELS" }, "Reel"],
  [{ media_type: "VIDEO", media_product_type: "STORY" }, "Video"],
  [{ media_type: "IMAGE", media_product_type: "story" }, "Story"],
  [{ media_type: "IMAGE" }, "Image post"],
  [{}, "Post"],
])("%j is a %p", (media, format) => {
  expect(mediaFormat({ id: "1", ...media })).toBe(format);
});

test("permissions are missing only if the service tells what was granted", () => {
  const requested_scopes = ["instagram_business_basic", "other"];
  const granted = (granted_scopes?: string[]) =>
    scopesOf({ requested_scopes, granted_scopes }).map(({ isGranted }) => isGranted);
  // Without a list of grants nothing is known to be missing, so all count as granted. An empty
  // list does say something: none was granted.
  expect(granted()).toEqual([true, true]);
  expect(granted([])).toEqual([false, false]);
  expect(granted(["other"])).toEqual([false, true]);
  // With no requested scopes, the granted ones are listed, and the name loses its
  // "instagram_business_" prefix.
  expect(scopesOf({ granted_scopes: ["instagram_business_basic"] })).toEqual([
    { name: "basic", isGranted: true },
  ]);
});

test("capabilities have names, also new ones", () => {
  // The key alone makes a capability count, even with null as its value. An unknown key is shown
  // with spaces for underscores.
  const labels = capabilitiesOf({ capabilities: { profile: null, new_capability: {} } });
  expect(labels.map(({ label }) => label)).toEqual(["Customer profiles", "new capability"]);
});
