/*
 * Checks the texts, addresses and chat payloads that `share.ts` builds from feed items. The first
 * table runs each item through both titles and the public address, so a new type of item needs one
 * row for all three. Subtitles and payloads have tests of their own below.
 */
import type { FeedItem } from "@/api/records/social";
import {
  buildFeedSharePayload,
  buildFeedShareSubtitle,
  buildFeedShareTitle,
  buildPublicShareTitle,
  buildPublicShareUrl,
} from "./share";

/**
 * The expected addresses start with this, so the test run has to set `WEB_ORIGIN` to the same
 * value.
 */
const site = "https://tavoro.example";
const songs = (...titles: string[]) => titles.map((song_title) => ({ song_title }));
/**
 * It has no `title_name`, so its label has to come from `song_title`.
 */
const unlock = { entry_type: "title_unlock", song_title: "Expert Lv.5" };

/**
 * The columns are the fields, the title of the chat sheet, the title for other apps and the
 * address. A missing item and an unknown type share the neutral texts and the bare site.
 */
const cases: [Partial<FeedItem> | null, string, string, string][] = [
  [null, "Share to chat", "Tavoro", site],
  [{ type: "story" }, "Share to chat", "Tavoro", site],
  [
    { type: "post", username: "" },
    "Share post by @unknown",
    "@someone on Tavoro",
    `${site}/post/7`,
  ],
  [
    { type: "upscore", username: "kim", song_title: "Bee", upscores_json: songs("Bee", "Cat") },
    "Share upscore on Bee",
    "@kim upscored 2 charts",
    `${site}/upscore/7`,
  ],
  [{ type: "upscore", username: "kim" }, "Share upscore on", "@kim upscored", `${site}/upscore/7`],
  [
    {
      type: "clear",
      username: "kim",
      song_title: "Bee",
      clears_json: [...songs("Bee", "Cat"), unlock],
    },
    "Share clear on Bee",
    "@kim cleared 2 charts including Bee",
    `${site}/clear/7`,
  ],
  [
    { type: "clear", username: "kim", clears_json: JSON.stringify(songs("Bee", "Cat")) },
    "Share clear on",
    "@kim cleared 2 charts",
    `${site}/clear/7`,
  ],
  [
    { type: "clear", username: "kim", song_title: "Bee", clears_json: [unlock] },
    "Share a skill title",
    "@kim unlocked a skill title",
    `${site}/clear/7`,
  ],
  [
    { type: "clear", username: "kim", clears_json: [unlock, unlock] },
    "Share 2 skill titles",
    "@kim unlocked 2 skill titles",
    `${site}/clear/7`,
  ],
  [
    { type: "weekly_challenge", username: "kim", song_title: "Bee" },
    "Share weekly play: Bee",
    "@kim played Bee (weekly challenge)",
    `${site}/weekly-play/7`,
  ],
];

test.each(cases)("%j is shared by its names and address", (fields, chatTitle, title, url) => {
  // A null item must stay null. Spreading it would give an object with an id and so miss the case.
  const item = fields && ({ id: 7, ...fields } as FeedItem);
  expect(buildFeedShareTitle(item)).toBe(chatTitle);
  expect(buildPublicShareTitle(item)).toBe(title);
  expect(buildPublicShareUrl(item)).toBe(url);
});

// The third row has a score of 0 next to a `new_score`. The zero counts as given, so the new score
// isn't used and the subtitle is empty, even though there is a grade.
test.each([
  [{ score: "1000000", grade: " SSS+ " }, "SSS+ · 1,000,000"],
  [{ new_score: 985000, new_grade: "SS" }, "SS · 985,000"],
  [{ score: 0, new_score: 985000, grade: "SS" }, ""],
  [{ score: 985000 }, "985,000"],
])("%j reads %j", (fields, subtitle) => {
  expect(buildFeedShareSubtitle({ type: "clear", id: 7, ...fields })).toBe(subtitle);
});

test("an item becomes a card in a conversation", () => {
  const play = { song_title: "Bee", mode: "Single", level: 18, score: 985000, grade: "SS" };
  const item = {
    type: "weekly_challenge",
    id: 7,
    username: "kim",
    background_url: "/b.jpg",
    ...play,
  };
  // The payload also has a `playerAvatar` of undefined, which `toEqual` ignores.
  expect(buildFeedSharePayload(item)).toEqual({
    link_share: {
      version: 1,
      kind: "score_share",
      path: "/weekly-play/7",
      title: "Bee",
      songTitle: "Bee",
      mode: "Single",
      level: 18,
      score: 985000,
      grade: "SS",
      playerName: "kim",
      jacketUrl: "/b.jpg",
    },
  });
  // A post has no song, so its title comes from the author and its kind is a plain link.
  expect(buildFeedSharePayload({ type: "post", id: 7, username: "kim" })?.link_share).toMatchObject(
    {
      kind: "link",
      title: "Post by @kim",
      songTitle: "",
    },
  );
  // Both entries have the same `song_title`, but the second one's own `title_name` comes first in
  // its label.
  const titles = [unlock, { ...unlock, title_name: "Master Lv.2" }];
  expect(
    buildFeedSharePayload({ type: "clear", id: 7, username: "kim", clears_json: titles }),
  ).toMatchObject({
    link_share: { title: "@kim unlocked 2 skill titles", subtitle: "Expert Lv.5, Master Lv.2" },
  });
  // There is no public page for a story, and so nothing to link to.
  expect(buildFeedSharePayload({ type: "story", id: 7 })).toBeUndefined();
});
