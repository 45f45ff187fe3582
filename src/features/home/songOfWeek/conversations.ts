import { type Id, isSameId } from "@/api/address";
import type { Comment } from "@/api/records/moderation";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { ageLabel } from "@/lib/time/ages";
import { formatDate } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

type Conversation = { opener: Comment; replies: Comment[] };

/** Puts replies below what they answer. One whose comment is gone or hidden stands for itself. */
export function conversationsOf(comments: readonly Comment[]): Conversation[] {
  const byId = new Map(
    comments.map((opener): [string, Conversation] => [String(opener.id), { opener, replies: [] }]),
  );
  return comments.flatMap((comment) => {
    const answered = comment.parent_id && byId.get(String(comment.parent_id));
    if (answered) answered.replies.push(comment);
    return answered ? [] : (byId.get(String(comment.id)) ?? []);
  });
}

/** Authors delete their own comments, and the pick's owner every one. */
export const mayDelete = (comment: Comment, pick: SongOfWeekPick, viewer: Id | undefined) =>
  isSameId(viewer, comment.user_id) || isSameId(viewer, pick.user_id);

/** "5m ago", and the date after a month. */
export function formatRelative(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  const later = () => formatDate(value);
  return ageLabel(time, now, { justNow: "just now", suffix: " ago", days: 30, later });
}
