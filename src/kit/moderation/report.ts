/*
 * Turns a chosen target, a reason and typed details into the body of a report, and finds the noun
 * for the target's type. Details are trimmed for the check as well as for the request, so blanks
 * alone never count as an explanation.
 */
import type { ReportReason, ReportRequest } from "@/api/groups/moderation";
import { excerptOf, type ReportTarget } from "./reportTarget";

const nouns: Record<string, string> = {
  user: "account",
  message: "message",
  conversation: "conversation",
  story: "story",
  event: "event",
  live_session: "live session",
  live_message: "chat message",
  world_max_venue: "venue",
  world_max_venue_photo: "photo",
  world_max_machine_review: "review",
  song_of_week_pick: "pick",
  list: "list",
  shared_list: "list",
  watchlist: "list",
  upscore: "score post",
  clear: "score post",
  play: "score post",
  weekly_challenge_play: "score post",
  post: "post",
  tournament_discussion: "comment",
  chart_note: "comment",
};

/**
 * The table goes first, then the ending: "post_comment" isn't listed but gives "comment", while an
 * unlisted "other" gives "content".
 */
export const describeType = (type: string) =>
  nouns[type] ?? (type.endsWith("comment") ? "comment" : "content");

/** Only "Something else" needs an explanation. */
export const canReport = (reason: ReportReason | undefined, details: string) =>
  !!reason && (reason !== "other" || !!details.trim());

/**
 * The excerpt is cut here again because a caller's extras may have replaced the one cut in
 * `targetOf`.
 */
export const reportRequest = (
  target: ReportTarget,
  reason: ReportReason,
  details: string,
): ReportRequest => ({
  target_type: target.type,
  target_id: target.id,
  target_user_id: target.ownerId || null,
  reason,
  details: details.trim(),
  context: {
    excerpt: excerptOf(target.excerpt) || undefined,
    source: target.source,
    platform: "android",
  },
});
