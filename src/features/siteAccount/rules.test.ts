/*
 * Pins the wording of the sync label and the rules by which titles are filtered, ranked and
 * grouped. The tests call plain functions with small made-up records, so nothing is rendered or
 * fetched.
 */
import type { PiugameTitle } from "@/api/records/siteAccount";
import { serverTime } from "../../../demo/world/time";
import { syncedLabel } from "./syncedLabel";
import { closestTitles, familyLabel, inFamilies, matchTitles } from "./titles/titles";

// Ages round to the nearest unit, halves upwards: 29 seconds are still just now and 30 make a
// minute, 89 minutes give 1h and 90 give 2h. At 47 hours and 30 minutes the age rounds to 48
// hours, where days take over. A negative age is a time ahead of the clock.
test.each([
  [29, "just now"],
  [30, "1m ago"],
  [59 * 60 + 30, "1h ago"],
  [89 * 60, "1h ago"],
  [90 * 60, "2h ago"],
  [(47 * 60 + 29) * 60, "47h ago"],
  [(47 * 60 + 30) * 60, "2d ago"],
  [-600, "just now"],
])("data read %d seconds ago was updated %s", (seconds, words) => {
  const now = Date.UTC(2026, 4, 10, 12);
  expect(syncedLabel(serverTime(now - seconds * 1_000), now)).toBe(`Updated ${words}`);
});

test("a missing time and one that can't be read have words of their own", () => {
  // The last time already ends in Z. syncedLabel appends another, which makes it unreadable.
  expect([null, "", "2026-05-10 12:00:00Z"].map((at) => syncedLabel(at))).toEqual([
    "Live from PIUGAME",
    "Live from PIUGAME",
    "Updated",
  ]);
});

const title = (name: string, ratio?: number, more: Partial<PiugameTitle> = {}): PiugameTitle => ({
  name,
  progress: ratio === undefined ? undefined : { ratio },
  ...more,
});

test("the closest titles are locked and have a progress, the service's order deciding ties", () => {
  const titles = [
    title("10", 0.1),
    title("earned", 0.95, { owned: true }),
    title("90", 0.9),
    title("no progress"),
    title("also 90", 0.9),
    title("50", 0.5),
  ];
  expect(closestTitles(titles).map(({ name }) => name)).toEqual(["90", "also 90", "50"]);
  // A ratio of 0 is still a progress and stays, while 1 drops out although the title isn't owned.
  expect(closestTitles([title("0", 0), title("full", 1)])).toHaveLength(1);
});

test("titles are found by name or requirement, and stand below their family", () => {
  const runner = title("Runner", 1, { family: "S", owned: true });
  const duo = title("Duo", 0, { family: "CO-OP", requirement: "Pass 3 CoOp charts" });
  const sprint = title("Sprint", 0, { family: "S" });
  const all = [runner, duo, sprint];
  expect(matchTitles(all, "all", " COOP ")).toEqual([duo]);
  // Runner and Sprint have no requirement, and that gap must not be searchable as a word.
  expect(matchTitles(all, "all", "undefined")).toEqual([]);
  expect(matchTitles(all, "locked", "")).toEqual([duo, sprint]);
  // Sprint moves up past Duo, because its family already began with Runner.
  expect(inFamilies(all)).toEqual(["Singles skill", runner, sprint, "Co-op", duo]);
  expect([null, "event titles", "wORLD-max"].map(familyLabel)).toEqual([
    "Achievements",
    "Event Titles",
    "WORLD-Max",
  ]);
});
