/*
 * Checks the helpers that name a chart, format its length, link to its leaderboard, choose its
 * replay, find it in the library and turn it into a list item. The cases lean on missing values
 * and on numbers that come as text.
 */
import type { Chart, SongGroup } from "@/api/records/songs";
import { cleanLibrary } from "@/kit/chart/songLibrary";
import {
  chartFromLibrary,
  chartLine,
  leaderboardPath,
  lengthLabel,
  listItem,
  viewerReplay,
} from "./chart";
import { cleanChart } from "./clean";

const facts = { title: "Neon Tide", mode: "Double", level: 20 };
/**
 * Goes through cleanChart as on the page, so the fields not given here are empty rather than
 * undefined.
 */
const chart = cleanChart(facts);

// Level 0 stands for unknown and must drop out of the name, just like an empty mode.
test.each([
  [facts, "Neon Tide · Double 20"],
  [{ ...facts, level: 0 }, "Neon Tide · Double"],
  [{ ...facts, mode: "" }, "Neon Tide · 20"],
  [{ title: "Neon Tide" }, "Neon Tide"],
])("%j is named %j", (given, line) => {
  expect(chartLine(cleanChart(given))).toBe(line);
});

test.each([
  [125, "2:05"],
  [59, "0:59"],
  [0, undefined],
  ["125", undefined],
  [null, undefined],
])("a length of %j s reads %j", (seconds, label) => {
  expect(lengthLabel(seconds)).toBe(label);
});

test("charts from level 20 on have a leaderboard", () => {
  // The title holds an ampersand to show that it is encoded; a raw one would cut the song's name
  // short in the query.
  expect(leaderboardPath(412, { ...chart, title: "A & B" })).toBe(
    "/leaderboards?tab=over20&level=20&chart_id=412&song=A+%26+B&mode=Double",
  );
  // Level 19 lies just below the limit of 20.
  expect(leaderboardPath(412, { ...chart, level: 19 })).toBeUndefined();
});

test("a video that the viewer has linked goes before the replay of a play", () => {
  const played = { url: "https://youtu.be/play", play_id: 7 };
  const title = "Neon Tide · Double 20";
  const replay = (user_youtube_url: string, highest_replay: typeof played | null = null) =>
    viewerReplay(chart, {
      user_youtube_url,
      user_summary: { user: null, best: null, phoenix1_best: null, highest_replay },
    });
  const ofPlay = { url: "https://youtu.be/play", title, playId: 7 };
  expect(replay("", played)).toEqual(ofPlay);
  expect(replay("https://youtu.be/play", played)).toEqual(ofPlay);
  // The linked video isn't the play's own, so no play id may go with it. toEqual treats the
  // undefined playId as absent.
  expect(replay("https://youtu.be/own", played)).toEqual({ url: "https://youtu.be/own", title });
  expect(replay("")).toBeUndefined();
});

test("the library may name its charts by text", () => {
  const found = { chart_id: "412", level: 20 } as unknown as Chart;
  // The first song has no charts, so the search has to get past it.
  const songs = [{ title: "Bare" }, { title: "Neon Tide", charts: [found] }] as SongGroup[];
  const library = cleanLibrary({ songs });
  expect(chartFromLibrary(library, 412)).toMatchObject({ title: "Neon Tide", level: 20 });
  // 41 is the beginning of "412" and must not match it.
  expect(chartFromLibrary(library, 41)).toBeUndefined();
  expect(chartFromLibrary(undefined, 412)).toBeUndefined();
});

test("a list remembers the viewer's best on the chart", () => {
  const best = { score: "950000", grade: "AAA" };
  // The score is kept as the text it came as; only the check for a pass turns it into a number.
  expect(listItem(412, chart, best, 5)).toMatchObject({
    originalScore: "950000",
    hadPass: true,
    addedAt: 5,
  });
  expect(listItem(412, chart, null, 5)).toMatchObject({ originalScore: 0, hadPass: false });
});
