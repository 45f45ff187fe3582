/*
 * Checks which page a card's path opens, which card a message shows, and the exact fields that
 * scoreShare and challenge write.
 */
import { embedOf } from "./embedOf";
import { routeForEmbedPath } from "./embedRoutes";
import { challenge, scoreShare } from "./scoreEmbeds";

// What follows the id is ignored, be it "/history", "?from=chat" or "#top", and a missing first
// slash does no harm. A full address is refused even if its path would match.
test.each([
  ["/songs/chart/77", "/song/77"],
  ["/song/chart/77?from=chat", "/song/77"],
  ["song/77/history", "/song/77"],
  ["/list/3", "/list/3"],
  ["/tournament/12", "/tournament/12"],
  ["/profile/mina?tab=plays", "/profile/mina"],
  ["/profile/%40mina", "/profile/%40mina"],
  ["/skill/side_switch#top", "/skill/side_switch"],
  ["/songs/77", null],
  ["/post/5", null],
  ["/messages", null],
  ["https://tavoro.example/song/77", null],
  ["", null],
])("a card with the path %j opens %j", (path, route) => {
  expect(routeForEmbedPath(path)).toBe(route);
});

test("of several cards a message shows one, and none once it is unsent or plain text", () => {
  // Holds two cards, with the link written first, to show that the order in embedOf decides and
  // not that of the fields.
  const message = {
    message_type: "challenge_card",
    link_share: { title: "Link" },
    challenge_card: { title: "Dare" },
  };
  expect(embedOf(message)).toEqual({ kind: "challenge_card", data: { title: "Dare" } });
  expect(embedOf({ ...message, message_type: "text" })).toBeNull();
  expect(embedOf({ ...message, is_unsent: true })).toBeNull();
  expect(embedOf({ message_type: "link_share", link_share: null })).toBeNull();
});

/**
 * Level and score are text here, while the cards are expected to hold the numbers 12 and 950,000.
 */
const play = {
  song_title: "Neon Tide",
  mode: "Double",
  level: "12",
  chart_id: 7,
  score: "950000",
  old_score: 940_000,
  old_grade: "AA+",
  username: "mina",
  date_played: "2025-03-01",
};

// The delta is the score less the old one: 950,000 − 940,000 = 10,000.
test("a play is written into messages the way other apps read it", () => {
  expect(scoreShare(play)?.link_share).toMatchObject({
    version: 1,
    kind: "score_share",
    path: "/songs/chart/7",
    chartPath: "/songs/chart/7",
    title: "Neon Tide",
    level: 12,
    score: 950_000,
    grade: "AAA",
    playerName: "mina",
    oldScore: 940_000,
    oldGrade: "AA+",
    scoreDelta: 10_000,
    playedAt: "2025-03-01",
  });
  // An old score of 0 counts as none, or the delta would be the whole 950,000.
  expect(scoreShare({ ...play, old_score: 0 })?.link_share).not.toHaveProperty("scoreDelta");
  expect(challenge(play)?.challenge_card).toEqual({
    version: 1,
    kind: "beat_score",
    path: "/songs/chart/7",
    chartPath: "/songs/chart/7",
    title: "Beat my score on Neon Tide",
    subtitle: "AAA · 950,000",
    songTitle: "Neon Tide",
    targetLabel: "Beat 950,000",
    targetScore: 950_000,
    targetGrade: "AAA",
    detailLabel: "AAA",
    mode: "Double",
    level: 12,
  });
  // Without a usable chart id there is no page to link to, and both makers give undefined instead
  // of a card.
  expect([scoreShare, challenge].map((make) => make({ ...play, chart_id: 0 }))).toEqual([
    undefined,
    undefined,
  ]);
});
