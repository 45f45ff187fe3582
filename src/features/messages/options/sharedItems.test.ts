/*
 * Checks under which kinds a message's cards are found, and with what words. Each case puts its
 * cards into one message, runs it through all buckets and writes every row as `key: title, detail,
 * page`. A missing detail or page leaves its place empty.
 */
import type { EmbedFields } from "@/api/records/embeds";
import type { Message } from "@/api/records/messages";
import { buckets, sharedItems } from "./sharedItems";

const messageOf = (id: string, cards: object): Message => ({
  id,
  sender: { id: "7" },
  reactions: [],
  viewer_reaction: "",
  ...cards,
});

// Expected rows follow the order of `buckets`, so a score with a replay is listed as a video
// first. There `Double` and 22 become `D22`, and the path `/songs/chart/412` becomes the page
// `/song/412`.
test.each<[string, EmbedFields & { is_unsent?: boolean }, string[]]>([
  [
    "a score with its replay",
    {
      link_share: {
        kind: "score_share",
        songTitle: "Uprise",
        mode: "Double",
        level: 22,
        score: 987_654,
        replayUrl: "https://video.example/1",
        chartPath: "/songs/chart/412",
      },
    },
    ["videos: Uprise, D22, /song/412", "scores: Uprise, 987,654, /song/412"],
  ],
  ["an unsent score", { is_unsent: true, link_share: { kind: "score_share" } }, []],
  ["a session", { share: { sessionTitle: "Friday" } }, ["sessions: Friday, , "]],
  [
    "a list",
    { list_share: { sharedListId: 5, itemCount: 1 } },
    ["lists: Song list, 1 song, /shared-list/5"],
  ],
  [
    "a challenge on a page that isn't a chart's",
    { challenge_card: { songTitle: "Uprise", targetLabel: "Beat 9", path: "/tournament/3" } },
    ["challenges: Uprise, Beat 9, "],
  ],
  ["odd cards", { share: "x", link_share: { grade: {}, path: 5 } } as never, []],
])("%s is found under its kinds", (_, cards, found) => {
  const rows = buckets.flatMap(({ key }) =>
    sharedItems([messageOf("1", cards)], key).map(
      ({ title, detail, page }) => `${key}: ${title}, ${detail ?? ""}, ${page ?? ""}`,
    ),
  );
  expect(rows).toEqual(found);
});
