import { isSameId } from "@/api/address";
import type { TournamentDiscussionMessage } from "@/api/records/tournaments";
import { flattenComments } from "@/kit/comments/comments";
import { ageLabel } from "@/lib/time/ages";
import { formatDate } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

type Message = TournamentDiscussionMessage;

export const authorOf = (message: Message) => message.user_id;

/** Adds a message that was just sent: a new thread on top, an answer at the end of its thread. */
export function withMessage(threads: readonly Message[], written: Message, parentId?: string) {
  if (flattenComments(threads).some(({ id }) => isSameId(id, written.id))) return [...threads];
  if (!parentId) return [written, ...threads];
  return threads.map((thread) =>
    String(thread.id) === parentId
      ? { ...thread, replies: [...(thread.replies ?? []), written] }
      : thread,
  );
}

/** How long ago a message was posted; after a month its date. */
export function postedLabel(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  return ageLabel(time, now, { justNow: "just now", days: 30, later: () => formatDate(value) });
}
