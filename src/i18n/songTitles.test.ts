/*
 * Checks both directions between catalogue titles and their Korean forms, then the tables behind
 * them.
 */
import { aliasMap, resolveTitle, toCanonicalSongTitle } from "./canonicalTitles";
import { lookupKey } from "./lookupKey";
import { songTitleAliases } from "./songTitleAliases";
import { displaySongTitle, localizeSongTitle, setActiveLocale } from "./songTitles";
import { songTitlesKo } from "./songTitlesKo";

test("a title is shown in Korean only where Korean is the language and the table knows it", () => {
  // The no-break space counts as white space, so the key is "paper lantern".
  expect(localizeSongTitle(" paper \u00a0 LANTERN\n", "ko")).toBe("종이 등불");
  expect(localizeSongTitle("NEON TIDE", "ko")).toBe("네온 물결");
  // The table has no entry for this short cut, and the title must not borrow that of the full
  // song.
  expect(localizeSongTitle("Paper Lantern - SHORT CUT -", "ko")).toBe(
    "Paper Lantern - SHORT CUT -",
  );
  // An unknown title comes back untouched, with its spaces.
  expect(localizeSongTitle(" Nobody ", "ko")).toBe(" Nobody ");
  expect(localizeSongTitle("  ", "ko")).toBe("  ");
  expect(localizeSongTitle(null, "ko")).toBe("");
  expect(localizeSongTitle("종이 등불", "es")).toBe("종이 등불");
  setActiveLocale("ko");
  expect(displaySongTitle("Fireflies")).toBe("반딧불이");
  setActiveLocale("en");
  expect(displaySongTitle("Fireflies")).toBe("Fireflies");
});

test("any form of a title leads to the catalogue's own", () => {
  expect(toCanonicalSongTitle(" 종이  등불 - short cut - ")).toBe("Paper Lantern");
  expect(toCanonicalSongTitle("fireflies")).toBe("fireflies");
  expect(toCanonicalSongTitle("  ")).toBe("");
  // "B" and "b" share a key, so "A" leads through "b" to "c". " A " comes second for its key and
  // is ignored. From "x" the way leads to "y" and back to "x", where it stops.
  const map = aliasMap({ a: "b", B: "c", " A ": "z", x: "y", y: "x" });
  expect(resolveTitle(map, "A")).toBe("c");
  expect(resolveTitle(map, "x")).toBe("x");
});

test("the tables hold together", () => {
  const faults = songTitlesKo.filter(
    ([english, korean]) =>
      toCanonicalSongTitle(korean) !== english ||
      toCanonicalSongTitle(english) !== english ||
      /\s\s|^\s|\s$/.test(english + korean),
  );
  expect(faults).toEqual([]);
  // Of two aliases with one key, the later would be dropped silently.
  const keys = Object.keys(songTitleAliases).map(lookupKey);
  expect(new Set(keys).size).toBe(keys.length);
});
