/*
 * Finds what was shared in a conversation's messages, sorted into kinds. `sharedItems` reads the
 * cards of each message, asks the bucket of the wanted kind for a title and a detail, and adds the
 * page that `pageOf` finds. A bucket that returns nothing leaves the message out, so the buckets
 * alone decide what belongs where.
 */
import type {
  ChallengeCardEmbed,
  EmbedFields,
  LinkShareEmbed,
  ListShareEmbed,
} from "@/api/records/embeds";
import type { Message } from "@/api/records/messages";
import type { SessionShareEmbed } from "@/api/records/social";
import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { recordOf, recordReader, text } from "@/lib/recordReader";
import { links } from "@/shell/links";
import { createPathReader } from "@/shell/pathReader";

/**
 * The paths are read as text because `pageOf` calls `startsWith` on them, which would throw on a
 * number such as 5.
 */
const readLink = recordReader<LinkShareEmbed>({ grade: text, chartPath: text, path: text });
const readChallenge = recordReader<ChallengeCardEmbed>({ chartPath: text, path: text });
const readCards = recordReader<EmbedFields>({
  link_share: recordOf(readLink),
  share: recordOf(recordReader<SessionShareEmbed>({})),
  list_share: recordOf(recordReader<ListShareEmbed>({})),
  challenge_card: recordOf(readChallenge),
});

type Words = { title: string; detail?: string | null };

type Bucket = {
  key: string;
  label: string;
  /** What the row says; nothing for a message that doesn't belong here. */
  read: (cards: EmbedFields) => Words | null | undefined;
};

/** A message can belong to several. */
export const buckets = [
  {
    key: "videos",
    label: "Videos",
    read({ link_share: link }) {
      // One of the three fields is enough, whatever the link's `kind`, so a score with a replay
      // stands here and under the scores.
      if (!(link?.youtubeVideoId || link?.replayVideoId || link?.replayUrl)) return null;
      // The detail needs both mode and level: `Single` with 7 gives `S7`, and another mode with 7
      // gives `D7`.
      const { songTitle, title, mode, level } = link;
      return {
        title: songTitle || title || "Shared video",
        detail: mode && level ? `${mode === "Single" ? "S" : "D"}${level}` : null,
      };
    },
  },
  {
    key: "scores",
    label: "Scores",
    read({ link_share: link }) {
      if (link?.kind !== "score_share") return null;
      // A grade of `A` with 987654 gives `A 987,654`. Without a grade, `trim` takes away the space
      // in front, and a score of 0 gives no detail.
      const { songTitle, title, grade, score } = link;
      return {
        title: songTitle || title || "Score share",
        detail: score ? `${grade ?? ""} ${formatNumber(score)}`.trim() : null,
      };
    },
  },
  {
    key: "sessions",
    label: "Sessions",
    read: ({ share }) => share && { title: share.sessionTitle || "Live session" },
  },
  {
    key: "lists",
    label: "Lists",
    // A count of 1 gives `1 song`; a count of 0, like a missing one, gives no detail.
    read: ({ list_share: list }) =>
      list && {
        title: list.listName || "Song list",
        detail: list.itemCount ? plural(list.itemCount, "song") : null,
      },
  },
  {
    key: "challenges",
    label: "Challenges",
    read: ({ challenge_card: card }) =>
      card && { title: card.title || card.songTitle || "Challenge", detail: card.targetLabel },
  },
] as const satisfies readonly Bucket[];

/**
 * `as const` keeps the keys as literals, so a bucket added above joins this union by itself.
 */
export type BucketKey = (typeof buckets)[number]["key"];

/**
 * `/song/chart/412`, `/songs/chart/412` and `/song/412` all lead to the song's page. Another path,
 * such as `/tournament/3`, gives none.
 */
const chartPage = createPathReader([
  [/^\/songs?\/chart\/(\d+)/, links.song],
  [/^\/song\/(\d+)/, links.song],
]);

/** The page that shows what was shared, if there is one. */
function pageOf({ list_share: list, link_share: link, challenge_card: card }: EmbedFields) {
  // A list settles the matter: without an id it has no page, even if the message holds a link,
  // too.
  if (list) return list.sharedListId ? links.sharedList(list.sharedListId) : null;
  // The first path that isn't empty wins, the link's before the challenge's and the chart's before
  // the general one. Only a path that starts with a slash is looked at further.
  const path = link?.chartPath || link?.path || card?.chartPath || card?.path;
  return path?.startsWith("/") ? chartPage(path) : null;
}

/** The things of one kind that were shared in these messages, latest first. */
export function sharedItems(messages: readonly Message[], key: BucketKey) {
  // The wider type gives `read` one signature for all buckets, which the union of their literal
  // types would not.
  const bucket: Bucket | undefined = buckets.find((each) => each.key === key);
  // Expects the messages oldest first. `toReversed` makes a copy, so the caller's list keeps its
  // order.
  return messages.toReversed().flatMap((message) => {
    const cards = readCards(message);
    // An unsent message gives no item, even where its cards are still there.
    const words = message.is_unsent ? null : bucket?.read(cards);
    return words ? [{ message, page: pageOf(cards), ...words }] : [];
  });
}

export type SharedItem = ReturnType<typeof sharedItems>[number];
