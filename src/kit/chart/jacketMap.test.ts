/*
 * Checks the order in which a chart's picture is looked for: the chart's key in the lookup, then
 * the song's, then the background that came with the play, then its jacket.
 */
import { songTitleAliases } from "@/i18n/songTitleAliases";
import { resolveChartJacketUrl } from "./jacketMap";

/**
 * Capitals, the doubled space and the trailing one are deliberate: the lookup's keys below have
 * the title as "paper lantern".
 */
const chart = { title: "Paper  LANTERN ", mode: "Single", level: 18 };
const background = " https://img.example/bg.png ";
const scoreSite = "https://www.piugame.example/bg.png";

// An empty address in the lookup counts as no entry, so the search goes on to the song's key.
test.each([
  [
    "the chart before its song",
    chart,
    { "paper lantern|Single|18": "c", "paper lantern": "s" },
    "c",
  ],
  ["the song", chart, { "paper lantern|Single|18": "", "paper lantern": "s" }, "s"],
  ["a chart without a level", { title: "Paper Lantern" }, { "paper lantern||": "c" }, "c"],
  ["what came with the play", { ...chart, backgroundUrl: background }, {}, background.trim()],
  ["nothing from the score site", { ...chart, backgroundUrl: scoreSite }, undefined, ""],
  [
    "the jacket in its place",
    { ...chart, backgroundUrl: scoreSite, jacketUrl: " /j.png " },
    null,
    "/j.png",
  ],
  [
    "the jacket of an unnamed chart",
    { title: " ", backgroundUrl: background, jacketUrl: " /j.png" },
    { "": "s" },
    "/j.png",
  ],
  ["no function", { title: "constructor" }, {}, ""],
])("%s", (_, facts, jacketLookup, url) => {
  expect(resolveChartJacketUrl({ ...facts, jacketLookup })).toBe(url);
});

test("a title under another name finds the jacket of its English one", () => {
  // Any pair from the list will do, so the test takes the first and names no song.
  const [alias = "", title = ""] = Object.entries(songTitleAliases)[0] ?? [];
  const jacketLookup = { [title.toLowerCase()]: "english" };
  expect(resolveChartJacketUrl({ title: alias, jacketLookup })).toBe("english");
  // With both names listed, the title as written goes before its English one.
  const both = { ...jacketLookup, [alias.toLowerCase()]: "as written" };
  expect(resolveChartJacketUrl({ title: alias, jacketLookup: both })).toBe("as written");
});
