/*
 * Runs a table of cards through readEmbed and MessageEmbed, looks for the words of each card, and
 * presses it to see where it leads. The two openers, openPath and openWebLink, are mocked, so a
 * press is recorded and nothing opens. The last column of a row is the one address expected from
 * either of them; undefined means that the press must open nothing.
 */
import { screen, userEvent } from "@testing-library/react-native";
import type { EmbedFields } from "@/api/records/embeds";
import { publicLink } from "@/kit/score/publicLink";
import { openPath } from "@/shell/openPath";
import { openWebLink } from "@/shell/openWebLink";
import { themes } from "@/ui/themes";
import { renderFor } from "../../../../test/renderFor";
import { chatGrounds, getChatThemePalette } from "../themes";
import { MessageEmbed } from "./MessageEmbed";
import { readEmbed } from "./readEmbed";

// Both mocks take the place of their whole modules, so the code that makes the card's opener gets
// the same jest.fn that is asked for its calls below.
jest.mock("@/shell/openPath", () => ({ openPath: jest.fn() }));
jest.mock("@/shell/openWebLink", () => ({ openWebLink: jest.fn() }));

/**
 * The box of the other side's messages, to match own={false} in the render below.
 */
const ground = chatGrounds(getChatThemePalette("", themes.dark)).other.box;
/**
 * Shared by several rows. "Double" with level 20 is what has to show as "D20".
 */
const play = { kind: "score_share", songTitle: "Neon Tide", mode: "Double", level: 20 };

test.each<[string, EmbedFields, string[], string | undefined]>([
  [
    "a score",
    { link_share: { ...play, grade: "SS", score: 950_000, playerName: "jo", playedAt: "2026-05" } },
    ["🏆 Score", "Neon Tide", "D20", "SS · 950,000", "@jo · 2026-05"],
    undefined,
  ],
  [
    "an upscore of the feed",
    { link_share: { ...play, scoreDelta: 5, score: 0, path: "/upscore/3" } },
    ["🚀 Upscore", "D20"],
    "/upscore/3",
  ],
  [
    "a weekly challenge score, which only the website shows",
    { link_share: { ...play, path: "/weekly-play/7" } },
    ["🏆 Score"],
    publicLink("weekly-play", 7),
  ],
  [
    "a post, whose chart comes first",
    { link_share: { kind: "link", title: "Post", path: "/post/5", chartPath: "song/77" } },
    ["🔗 Link", "Post"],
    "/song/77",
  ],
  [
    "a story",
    { link_share: { kind: "story", subtitle: "New clears", path: "/messages" } },
    ["✨ Story", "New clears"],
    undefined,
  ],
  [
    "a story about a live session",
    { link_share: { kind: "story", title: "On air", path: "/live/4", storyOwnerId: 2 } },
    ["✨ Story", "On air"],
    "/live/4",
  ],
  [
    "a challenge",
    { challenge_card: { level: 18, mode: "single", targetScore: 950_000, path: "/post/5" } },
    ["🎯 Challenge", "Chart challenge", "S18", "Target · 950,000+"],
    "/post/5",
  ],
  [
    "a session, which comes before a link",
    { share: { sessionId: 4, clearCount: 4, countedClearCount: 0 }, link_share: play },
    ["🔴 Live Session", "CLEARED", "4"],
    "/live/4",
  ],
  [
    "a list",
    { list_share: { sharedListId: 9, listName: "Warm-up", itemCount: 1, ownerUsername: "theo" } },
    ["📋 Shared list", "Warm-up", "1 chart", "by @theo"],
    "/shared-list/9",
  ],
  ["a note", { note_thread: { noteText: "Who plays?" } }, ["📝 Note", "Who plays?"], undefined],
])("%s", async (_, fields, texts, page) => {
  const sender = { id: "2" };
  // The row's fields are spread last, onto a message that has no card of its own.
  const embed = readEmbed({ id: "1", sender, reactions: [], viewer_reaction: "", ...fields });
  // Fails the row at once when no card is read, and narrows the type for the render.
  if (!embed) throw new Error("No card");
  await renderFor("mina", <MessageEmbed embed={embed} own={false} ground={ground} />);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  await userEvent.press(screen.getByText(texts[0] ?? ""));
  // The calls of both mocks are pooled and then flattened to their arguments: one
  // openPath("/live/4") gives ["/live/4"]. A second call, or a call of the other opener, would
  // make the list longer and fail the row.
  const opened = [openPath, openWebLink].flatMap((open) => jest.mocked(open).mock.calls);
  expect(opened.flat()).toEqual(page ? [page] : []);
  // The mocks live as long as the module, so their calls are dropped before the next row counts
  // its own.
  jest.clearAllMocks();
});
