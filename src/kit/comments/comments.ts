import type { Id } from "@/api/address";
import type { Comment } from "@/api/records/moderation";
import { ageLabel, readTime, shortDate } from "@/lib/time";

type Thread = readonly Comment[] | null | undefined;

/** Each comment, followed by its replies. */
export const flattenComments = (thread: Thread): Comment[] =>
  (thread ?? []).flatMap((comment) => [comment, ...(comment.replies ?? [])]);

const isSame = (a: Id | null | undefined, b: Id | null | undefined) => String(a) === String(b);

/** The thread with one more comment at its end, or at the end of the conversation that it answers. */
export function withComment(thread: readonly Comment[], written: Comment): Comment[] {
  if (flattenComments(thread).some(({ id }) => isSame(id, written.id))) return [...thread];
  if (!written.parent_id) return [...thread, written];
  return thread.map((comment) =>
    isSame(comment.id, written.parent_id)
      ? { ...comment, replies: [...(comment.replies ?? []), written] }
      : comment,
  );
}

export const withoutComment = (thread: readonly Comment[], id: Id): Comment[] =>
  thread
    .filter((comment) => !isSame(comment.id, id))
    .map((comment) => ({
      ...comment,
      replies: comment.replies && withoutComment(comment.replies, id),
    }));

export function togglePumpInThread(
  thread: Thread,
  commentId: Id,
  user_pumped: boolean | number,
  pump_count: number,
): Comment[] {
  return (thread ?? []).map((comment) => ({
    ...comment,
    ...(String(comment.id) === String(commentId) && { user_pumped, pump_count }),
    ...(comment.replies && {
      replies: togglePumpInThread(comment.replies, commentId, user_pumped, pump_count),
    }),
  }));
}

export type PumpType = "post" | "upscore" | "clear" | "play";

/** Under which name the comments on a kind of item are pumped; the others can't be. */
export const pumpTypeFor = (kind: string): PumpType | undefined =>
  kind === "post" || kind === "upscore" || kind === "clear" ? kind : undefined;

/** The comment that starts the conversation. All replies hang under it, also those that answer a reply. */
export const conversationOf = (comment: Comment) => String(comment.parent_id || comment.id);

/** How many of these comments come before the reply box: up to the end of the conversation that is answered. */
export function replyBoxIndex(comments: readonly Comment[], answered: Comment) {
  const last = comments.findLastIndex(
    (comment) => conversationOf(comment) === conversationOf(answered),
  );
  return last < 0 ? comments.length : last + 1;
}

export function timeAgo(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return value ?? "";
  return ageLabel(time, now, { days: 30, later: shortDate });
}

const dayAndMonth = (time: number) =>
  new Date(time).toLocaleDateString(undefined, { month: "short", day: "numeric" });

/** The shorter label of comments on plays: nothing below a minute, the date after a week. */
export function relTime(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  return ageLabel(time, now, { justNow: "now", days: 7, later: dayAndMonth });
}
