/*
 * Describes anything reportable in one shape, whether it comes from the feed or from comments.
 * Both builders look up the report type in a table, let `targetOf` turn ids into strings and
 * blanks into undefined, and lay the caller's extras on top. `ownerOf` later reads the owner id to
 * tell whose content it is.
 */
import type { Id } from "@/api/address";
import { cutText } from "@/lib/labels";
import type { IconName } from "@/ui/glyphs";
import { authorName } from "../people/authorName";

type ContentMenuAction = {
  label: string;
  icon?: IconName;
  destructive?: boolean;
  onPress: () => void;
};

/** Any piece of content that can be reported, and whose author can be blocked. */
export type ReportTarget = {
  type: string;
  id: Id;
  ownerId?: string;
  ownerUsername?: string;
  excerpt?: string;
  /** Where the report comes from, for the moderators. */
  source: string;
  extraActions?: ContentMenuAction[];
  /** Offered on the viewer's own content only. */
  onDelete?: () => void;
  deleteTitle?: string;
  deleteMessage?: string;
  deleteLabel?: string;
};

export const accountInWords = (username?: string | null) =>
  username ? authorName(username) : "this account";

/** Only "other" can be blocked. */
export function ownerOf({ ownerId }: ReportTarget, viewerId: Id | undefined) {
  // Both ids are compared as strings, so owner "7" and viewer 7 give "viewer". A known username
  // without an id still counts as "nobody".
  if (!ownerId) return "nobody";
  return ownerId === String(viewerId) ? "viewer" : "other";
}

/**
 * Feed names and report types can differ: "weekly_challenge" is reported as
 * "weekly_challenge_play". A type that isn't listed becomes "other" in `targetOf`.
 */
const FEED_ITEM_REPORT_TYPE: Record<string, string> = {
  post: "post",
  upscore: "upscore",
  clear: "clear",
  weekly_challenge: "weekly_challenge_play",
};

const COMMENT_REPORT_TYPE: Record<string, string> = {
  post: "post_comment",
  upscore: "upscore_comment",
  clear: "clear_comment",
  weekly_challenge: "weekly_challenge_play_comment",
  play: "play_comment",
  event: "event_comment",
  world_max_venue: "world_max_venue_comment",
  song_of_week: "song_of_week_comment",
};

const excerptLength = 280;

/** The start of a text, for the moderators. */
export const excerptOf = (text: unknown) =>
  typeof text === "string" ? cutText(text, excerptLength) : undefined;

type Content = {
  id: Id;
  user_id?: Id | null;
  username?: string | null;
  content?: unknown;
};

const targetOf = (type: string | undefined, source: string, content: Content): ReportTarget => ({
  type: type ?? "other",
  id: content.id,
  ownerId: content.user_id ? String(content.user_id) : undefined,
  ownerUsername: content.username || undefined,
  excerpt: excerptOf(content.content),
  source,
});

/**
 * Extras are spread last, so they win over the record, even where a key is present with the value
 * undefined.
 */
export const feedItemTarget = (
  item: Content & { type: string },
  extras: Partial<ReportTarget> = {},
): ReportTarget => ({ ...targetOf(FEED_ITEM_REPORT_TYPE[item.type], "feed", item), ...extras });

export const commentTarget = (
  kind: string,
  comment: Content,
  extras: Partial<ReportTarget> = {},
): ReportTarget => ({ ...targetOf(COMMENT_REPORT_TYPE[kind], "comments", comment), ...extras });
