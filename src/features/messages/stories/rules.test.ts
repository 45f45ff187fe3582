/*
 * Checks the pure rules behind stories without rendering or fetching anything: who is in the
 * strip, where a step leads, which page a path opens, how a story is classed and dated, and what a
 * shared one contains. Tables of cases hold the edges, and each row's first words or values name
 * the case in the test's title.
 */
import type { StoryItem } from "@/api/records/stories";
import { circlesOf } from "./circles";
import { buildStorySharePayload } from "./sharePayload";
import { stepFrom } from "./steps";
import { kindOf, layoutOf, storyAge } from "./storyFacts";
import { routeForStoryPath } from "./storyLink";

/**
 * Supplies the id that the type demands, so a case lists only the facts it is about.
 */
const story = (facts: Partial<StoryItem>): StoryItem => ({ id: "7", ...facts });

test("the strip shows each player once, the viewer first, and nobody without a story or a note", () => {
  const user = (id: string) => ({ user: { id } });
  // "a" has only a blank note and drops out, "c" comes twice, and the last circle has no user.
  // "me" is here and also passed as `me` below, yet must appear once.
  const circles = [
    { ...user("me"), has_story: true },
    { ...user("a"), note: { content: " " } },
    { ...user("b"), note: { text: "Back soon" } },
    { ...user("c"), has_story: true },
    { ...user("c"), has_story: true },
    { has_story: true },
  ];
  const ids = (answer: Parameters<typeof circlesOf>[0]) =>
    circlesOf(answer).map((circle) => circle.user.id);
  expect(ids({ me: user("me"), circles })).toEqual(["me", "b", "c"]);
  // Without `me` and without the viewer's circle in the list, nobody is put in front.
  expect(ids({ circles: circles.slice(1) })).toEqual(["b", "c"]);
  // The flag isn't in the input: `circlesOf` sets it on the viewer's own circle.
  expect(circlesOf({ me: user("me") })[0]).toMatchObject({ is_self: true });
});

// The numbers are index, count and direction. For "z", `indexOf` gives -1, and -1 + 1 would point
// at "a", so these rows hold `neighbourOf` to its check for an unknown owner. An empty list has no
// story 1, so the step goes on to the next player.
test.each([
  ["the story after", 0, 2, "b", 1, { story: 1 }],
  ["the story before", 1, 2, "b", -1, { story: 0 }],
  ["the next player", 1, 2, "b", 1, { owner: "c" }],
  ["the player before", 0, 2, "b", -1, { owner: "a" }],
  ["the next player after an empty list", 0, 0, "b", 1, { owner: "c" }],
  ["nothing before the first", 0, 1, "a", -1, "stay"],
  ["the end after the last", 0, 1, "c", 1, "close"],
  ["the end for somebody who isn't in the strip", 0, 1, "z", 1, "close"],
  ["nothing before somebody who isn't in the strip", 0, 1, "z", -1, "stay"],
] as const)("a step leads to %s", (_, index, count, owner, direction, step) => {
  expect(stepFrom({ index, count, owner, owners: ["a", "b", "c"] }, direction)).toEqual(step);
});

// Paths may lack the leading slash, and what follows the matched part is ignored. A list needs a
// number, so "x1" opens nothing, while a profile takes any name and encodes it.
test.each([
  ["song/123", "/song/123"],
  ["/songs/chart/55?x=1", "/song/55"],
  ["/live/abc?x=1", "/live/abc"],
  ["/profile/@mina/plays", "/profile/%40mina"],
  ["/list/x1", null],
  ["/post/9", null],
])("a story with the path %j opens %j", (path, page) => {
  expect(routeForStoryPath(path)).toBe(page);
});

// A blank `type` still wins over `story_type`, because it is trimmed only after the choice, and so
// ends as "story". An image without an address can't be a photo, and even an empty snapshot makes
// a story one of scores.
test.each([
  [{ type: "  ", story_type: "image", media_url: "/a.jpg" }, "story", "card"],
  [{ story_type: "image", media_url: "/a.jpg" }, "image", "photo"],
  [{ type: "image" }, "image", "card"],
  [{ type: "image", media_url: "/a.jpg", snapshot: {} }, "image", "scores"],
  [{ type: "score_roundup" }, "score_roundup", "scores"],
])("%j is a story of the kind %j, shown as %s", (facts, kind, layout) => {
  expect([kindOf(story(facts)), layoutOf(story(facts))]).toEqual([kind, layout]);
});

test("ages have one unit, up to weeks", () => {
  // Months count from 0, so this is 15 March, 10:00 UTC. The time without a zone below must be
  // read as UTC to be one hour old.
  const now = Date.UTC(2025, 2, 15, 10);
  const days = (count: number) => new Date(now - count * 86_400_000).toISOString();
  expect(storyAge("2025-03-15 09:00:00", now)).toBe("1h");
  // Parts of a unit are dropped: 6.9 days give 6d and 13 days give 1w, as 13 / 7 is below 2. A
  // time one day ahead reads "now".
  expect([6.9, 13, 14, -1].map((count) => storyAge(days(count), now))).toEqual([
    "6d",
    "1w",
    "2w",
    "now",
  ]);
  expect(storyAge("soon", now)).toBe("");
});

test("a shared roundup tells of three scores and how many more there are", () => {
  const scores = Array.from({ length: 7 }, (_, index) => ({ song_title: `Song ${index}` }));
  const owner = { id: "1", username: "mina" };
  // The total arrives as a string. 12 less the 3 previews leaves 9 more, although only 7 scores
  // were sent.
  const payload = buildStorySharePayload(story({ scores, total_count: "12" }), owner);
  expect(payload).toMatchObject({
    kind: "story",
    path: "/messages",
    title: "mina story",
    songTitle: "Song 0",
    totalItemCount: 12,
    extraItemCount: 9,
  });
  expect(payload.previewItems).toHaveLength(3);
});

test("a shared story takes its snapshot before its scores, and cuts long words between characters", () => {
  // The emoji takes two UTF-16 units, at 219 and 220. A subtitle cut at 220 would keep its first
  // half, so that is dropped and 219 remain. The caption's cut at 420 falls among the y's and
  // keeps its full length.
  const long = story({
    caption: `${"x".repeat(219)}🎉${"y".repeat(400)}`,
    snapshot: { level: "S17", score: 0 },
    scores: [{ level: 18, score: 900_000, grade: "A" }],
  });
  const payload = buildStorySharePayload(long, undefined);
  // "S17" isn't a whole number and becomes 0, but the snapshot's level still goes before the 18 of
  // the first score. Its score of 0 stays too, and only the missing grade is filled in.
  expect(payload).toMatchObject({ title: "Player story", level: 0, score: 0, grade: "A" });
  expect(payload.subtitle).toBe("x".repeat(219));
  expect(payload.storyCaption).toHaveLength(420);
});
