/*
 * Turns a feed item into what is needed to share it: titles for the chat sheet and for other apps,
 * a subtitle, a public address and a card for a conversation. The builders accept a missing item
 * and answer with neutral texts, the bare site or undefined. Clears are first put through
 * `unlockedTitles`, since a clear that brought skill titles is worded differently from one of
 * charts.
 */
import type { LinkShareEmbed } from "@/api/records/embeds";
import type { FeedItem } from "@/api/records/social";
import { authorName } from "@/kit/people/authorName";
import { fmtNum } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";
import { WEB_ORIGIN } from "@/settings";
import { batchedChartCount } from "../item/feedItem";
import { readClears } from "./clears";
import { titleFacts } from "./skillTitles";

type MaybeItem = FeedItem | null | undefined;

/**
 * Also decides what can be shared: a type that isn't listed here has no path and gets no payload.
 * The weekly type's path differs from its name.
 */
const publicPages = new Map([
  ["post", "/post/"],
  ["upscore", "/upscore/"],
  ["clear", "/clear/"],
  ["weekly_challenge", "/weekly-play/"],
]);

/**
 * A post with id 7 gives "/post/7". A missing item or an unlisted type gives a falsy value.
 */
function publicPath(item: MaybeItem) {
  const page = item && publicPages.get(item.type);
  return page && page + item.id;
}

/**
 * `??` passes over null and undefined but not 0, so a `score` of 0 hides `new_score`. The grade
 * below follows the same order, and an empty grade likewise hides `new_grade`.
 */
const scoreOf = (item: FeedItem) => readWhole(item.score ?? item.new_score);
const gradeOf = (item: FeedItem) => String(item.grade ?? item.new_grade ?? "").trim();

/** "a skill title", "7 skill titles"; nothing for an item about something else. */
function unlockedTitles(item: MaybeItem) {
  // `readClears` returns titles just when the list names no chart, so a clear with both is worded
  // by its charts.
  const titles = item?.type === "clear" ? readClears(item).titles : [];
  if (!titles.length) return undefined;
  return {
    count: titles.length > 1 ? `${titles.length} skill titles` : "a skill title",
    names: titles.map((title) => titleFacts(title).label).join(", "),
  };
}

/** The title of the sheet that sends an item to a chat. */
export function buildFeedShareTitle(item: MaybeItem) {
  const song = item?.song_title ?? "";
  switch (item?.type) {
    case "post":
      return `Share post by ${authorName(item.username, "unknown")}`;
    case "upscore":
      // The trim removes the space left at the end when there is no song.
      return `Share upscore on ${song}`.trim();
    case "clear": {
      const titles = unlockedTitles(item);
      return titles ? `Share ${titles.count}` : `Share clear on ${song}`.trim();
    }
    case "weekly_challenge":
      return `Share weekly play: ${song}`.trim();
    default:
      return "Share to chat";
  }
}

/** Such as "SS · 985,000", or the names of titles. A grade without a score is left out. */
export function buildFeedShareSubtitle(item: MaybeItem) {
  // Titles come first, as a title item may also carry a score, which can stand for the points it
  // required.
  const titles = unlockedTitles(item);
  if (titles) return titles.names;
  const score = item ? scoreOf(item) : 0;
  if (!item || score <= 0) return "";
  // An empty grade is filtered out, so a score alone reads "985,000" without a separator.
  return [gradeOf(item), fmtNum(score)].filter(Boolean).join(" · ");
}

export const buildPublicShareUrl = (item: MaybeItem) => WEB_ORIGIN + (publicPath(item) ?? "");

/** The title for other apps. */
export function buildPublicShareTitle(item: MaybeItem) {
  const name = authorName(item?.username, "someone");
  const song = String(item?.song_title ?? "").trim();
  switch (item?.type) {
    case "post":
      return `${name} on Tavoro`;
    case "upscore": {
      const charts = batchedChartCount(item, "upscores_json");
      return charts > 1 ? `${name} upscored ${charts} charts` : `${name} upscored ${song}`.trim();
    }
    case "clear": {
      const titles = unlockedTitles(item);
      if (titles) return `${name} unlocked ${titles.count}`;
      const charts = batchedChartCount(item, "clears_json");
      // An empty `song` makes the inner expression an empty string, so the text ends after
      // "charts".
      if (charts > 1) return `${name} cleared ${charts} charts${song && ` including ${song}`}`;
      return song ? `${name} cleared ${song}` : `${name} new clear`;
    }
    case "weekly_challenge":
      return song ? `${name} played ${song} (weekly challenge)` : `${name} weekly challenge`;
    default:
      return "Tavoro";
  }
}

/** The item as a card in a chat. */
export function buildFeedSharePayload(item: MaybeItem): { link_share: LinkShareEmbed } | undefined {
  // The path is relative to the site, unlike the public address, which has the origin in front.
  const path = publicPath(item);
  if (!item || !path) return undefined;
  const songTitle = item.song_title ?? "";
  const isPost = item.type === "post";
  const titles = unlockedTitles(item);
  // An unlock becomes a badge with the names of its titles as subtitle. It returns early because
  // the song, score and grade of the item would describe a play.
  if (titles) {
    return {
      link_share: {
        version: 1,
        kind: "achievement_badge",
        path,
        title: `${authorName(item.username)} unlocked ${titles.count}`,
        subtitle: titles.names,
      },
    };
  }
  return {
    link_share: {
      version: 1,
      kind: isPost ? "link" : "score_share",
      path,
      title: songTitle || (isPost ? `Post by ${authorName(item.username)}` : ""),
      songTitle,
      mode: item.mode ?? "",
      level: readWhole(item.level),
      score: scoreOf(item),
      grade: gradeOf(item),
      playerName: item.username ?? "",
      playerAvatar: item.avatar ?? undefined,
      jacketUrl: item.jacket_url || item.background_url || undefined,
    },
  };
}
