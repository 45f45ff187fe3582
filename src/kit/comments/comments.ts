import { type Id, isSameId } from "@/api/address";
import type { Comment } from "@/api/records/moderation";

/** A comment of any kind. */
type Answered<Each> = { id: Id; replies?: Each[] | null };

export const flattenComments = <Each extends Answered<Each>>(
  thread: readonly Each[] | null | undefined,
): Each[] => (thread ?? []).flatMap((comment) => [comment, ...(comment.replies ?? [])]);

const unsaved = "new ";

/** For a comment that was just sent. The service's own id may come only with the next refetch. */
export const provisionalId = (sentAt: number) => unsaved + sentAt;

/** Until then nobody can answer, pump or delete it. */
export const isSaved = ({ id }: Pick<Comment, "id">) => !String(id).startsWith(unsaved);

/** Adds a comment at the end of the thread, or of the conversation that it replies to. */
export function withComment(thread: readonly Comment[], written: Comment): Comment[] {
  if (flattenComments(thread).some(({ id }) => isSameId(id, written.id))) return [...thread];
  if (!written.parent_id) return [...thread, written];
  return thread.map((comment) =>
    isSameId(comment.id, written.parent_id)
      ? { ...comment, replies: [...(comment.replies ?? []), written] }
      : comment,
  );
}

export const withoutComment = <Each extends Answered<Each>>(
  thread: readonly Each[],
  id: Id,
): Each[] =>
  thread
    .filter((comment) => !isSameId(comment.id, id))
    .map((comment) => ({
      ...comment,
      replies: comment.replies && withoutComment(comment.replies, id),
    }));

export function togglePumpInThread<Each extends Answered<Each>>(
  thread: readonly Each[] | null | undefined,
  commentId: Id,
  user_pumped: boolean | number,
  pump_count: number,
): Each[] {
  return (thread ?? []).map((comment) => ({
    ...comment,
    ...(isSameId(comment.id, commentId) && { user_pumped, pump_count }),
    ...(comment.replies && {
      replies: togglePumpInThread(comment.replies, commentId, user_pumped, pump_count),
    }),
  }));
}

export type PumpType = "post" | "upscore" | "clear" | "play";

/** Undefined for kinds whose comments can't be pumped. */
export const pumpTypeFor = (kind: string): PumpType | undefined =>
  kind === "post" || kind === "upscore" || kind === "clear" ? kind : undefined;

/** What there is to know of a comment that is answered. */
export type ReplyTarget = Pick<Comment, "id" | "parent_id" | "username">;

/** The id of the comment that started the conversation. Replies to replies belong to it too. */
export const conversationOf = (comment: ReplyTarget) => String(comment.parent_id || comment.id);

/** Where the reply box goes: right after the conversation that it replies to. */
export function replyBoxIndex(comments: readonly Comment[], answered: ReplyTarget) {
  const last = comments.findLastIndex(
    (comment) => conversationOf(comment) === conversationOf(answered),
  );
  return last < 0 ? comments.length : last + 1;
}
