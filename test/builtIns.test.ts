/*
 * Searches the source text for built-ins that a phone's engine lacks, then loads the app's
 * replacements with the native `toSorted` taken away. The search only reads files, so it also
 * finds calls in code that no test runs.
 */
import { globSync, readFileSync } from "node:fs";

/** Node and browsers have these, so that only a phone would show it. */
const absent = new RegExp(
  [
    String.raw`\b(Array\.fromAsync|Math\.f16round|RegExp\.escape)\b`,
    String.raw`\bIntl\.(supportedValuesOf|(PluralRules|RelativeTimeFormat|ListFormat|Locale|DisplayNames|Segmenter|DurationFormat)\b)`,
    String.raw`\.(formatRange|formatRangeToParts)\(`,
  ].join("|"),
  "g",
);

test("the app calls nothing that the phone's JavaScript engine lacks", () => {
  const files = globSync("src/**/*.{ts,tsx}").filter((file) => !/\.(test|web)\./.test(file));
  const calls = files.flatMap((file) =>
    [...readFileSync(file, "utf8").matchAll(absent)].map(([call]) => `${file}: ${call}`),
  );
  expect(calls).toEqual([]);
});

test("lists can be sorted into new ones where the engine doesn't do it", () => {
  const { toSorted } = Array.prototype;
  Reflect.deleteProperty(Array.prototype, "toSorted");
  try {
    // A fresh module registry makes the module run again even if it was loaded before, so it meets
    // the array without its method.
    jest.isolateModules(() => require("@/platform/builtIns"));
    const list = [10, 9, 1];
    // Without a comparator the order is that of text, so 10 comes before 9. The list itself must
    // stay unsorted.
    expect([list.toSorted(), list.toSorted((a, b) => a - b), list]).toEqual([
      [1, 10, 9],
      [1, 9, 10],
      [10, 9, 1],
    ]);
  } finally {
    Array.prototype.toSorted = toSorted;
  }
});
