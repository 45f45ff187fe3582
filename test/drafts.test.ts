/*
 * Reads the names passed to `createDrafts` out of the source text and fails on a repeat.
 */
import { globSync, readFileSync } from "node:fs";

test("no two forms write their drafts under one name", () => {
  const files = globSync("src/**/*.{ts,tsx}").filter((file) => !file.includes(".test."));
  const names = files.flatMap((file) =>
    [...readFileSync(file, "utf8").matchAll(/\bcreateDrafts\b[^"]*?\(\s*"([^"]+)"/g)].map(
      ([, name]) => name,
    ),
  );
  // If the pattern stopped matching, no names would be found and none repeated.
  expect(names).toContain("post");
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});
