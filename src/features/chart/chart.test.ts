import type { SongLibrary } from "@/api/records/songs";
import {
  chartFromLibrary,
  chartLine,
  leaderboardPath,
  lengthLabel,
  listItem,
  viewerReplay,
} from "./chart";

const chart = { title: "Neon Tide", mode: "Double", level: 20 };

test.each([
  [chart, "Neon Tide · Double 20"],
  [{ ...chart, level: 0 }, "Neon Tide · Double"],
  [{ ...chart, mode: "" }, "Neon Tide · 20"],
  [{ title: "Neon Tide" }, "Neon Tide"],
])("%j is named %j", (facts, line) => {
  expect(chartLine(facts)).toBe(line);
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
  expect(leaderboardPath(412, { ...chart, title: "A & B" })).toBe(
    "/leaderboards?tab=over20&level=20&chart_id=412&song=A+%26+B&mode=Double",
  );
  expect(leaderboardPath(412, { ...chart, level: 19 })).toBeUndefined();
  expect(leaderboardPath(412, {})).toBeUndefined();
});

test("a video of the viewer's own goes before the replay of a play", () => {
  const user_summary = { highest_replay: { url: "https://youtu.be/play", play_id: 7 } };
  const title = "Neon Tide · Double 20";
  expect(viewerReplay({ chart, user_summary })).toEqual({
    url: "https://youtu.be/play",
    title,
    playId: 7,
  });
  expect(viewerReplay({ chart, user_summary, user_youtube_url: "https://youtu.be/own" })).toEqual({
    url: "https://youtu.be/own",
    title,
  });
  expect(viewerReplay({ chart, user_summary, user_youtube_url: "https://youtu.be/play" })).toEqual({
    url: "https://youtu.be/play",
    title,
    playId: 7,
  });
  expect(viewerReplay({ chart, user_youtube_url: "" })).toBeUndefined();
});

test("the library may name its charts by text", () => {
  const library = {
    songs: [{ title: "Bare" }, { title: "Neon Tide", charts: [{ chart_id: "412", level: 20 }] }],
  } as unknown as SongLibrary;
  expect(chartFromLibrary(library, 412)).toMatchObject({ title: "Neon Tide", level: 20 });
  expect(chartFromLibrary(library, 41)).toBeUndefined();
  expect(chartFromLibrary(undefined, 412)).toBeUndefined();
});

test("a list remembers what the viewer held on the chart", () => {
  const best = { score: "950000", grade: "AAA" };
  expect(listItem(412, { chart, user_summary: { best } }, 5)).toMatchObject({
    originalScore: "950000",
    hadPass: true,
    addedAt: 5,
  });
  expect(listItem(412, { chart }, 5)).toMatchObject({ originalScore: 0, hadPass: false });
});
