import { type Id, isSameId } from "@/api/address";
import type {
  InstagramStatus,
  InstagramThread,
  InstagramThreadList,
} from "@/api/records/instagram";

/** The venue's own account, as it is called on Instagram. */
export const accountLabel = (status?: InstagramStatus) =>
  status?.account?.username
    ? `@${status.account.username}`
    : status?.account?.display_name || "Instagram business";

export type InboxQueue = "active" | "mine" | "unassigned" | "resolved";

function isIn(queue: InboxQueue, thread: InstagramThread, viewerId?: Id) {
  const { workflow_status, assigned_admin: owner } = thread;
  if ((workflow_status === "resolved") !== (queue === "resolved")) return false;
  if (queue === "mine") return !!owner && isSameId(owner.id, viewerId);
  return queue !== "unassigned" || !owner;
}

const wordsOf = (thread: InstagramThread) =>
  [
    thread.username,
    thread.display_name,
    thread.linked_user?.username,
    thread.last_message_preview,
    thread.tags,
  ]
    .flat()
    .join(" ")
    .toLowerCase();

type Filter = { queue: InboxQueue; search: string; viewerId?: Id };

/** What a queue holds of the threads, in their order, and of that what the search finds. */
export function threadsIn(threads: readonly InstagramThread[], filter: Filter) {
  const search = filter.search.trim().replace(/^@/, "").toLowerCase();
  return threads.filter(
    (thread) => isIn(filter.queue, thread, filter.viewerId) && wordsOf(thread).includes(search),
  );
}

/** The service marks a thread as read when somebody reads it. The list shows it at once, however often it is told. */
export function withThreadRead(list: InstagramThreadList, threadId: string): InstagramThreadList {
  const unread = list.threads?.find(({ id }) => isSameId(id, threadId))?.unread_count;
  if (!unread) return list;
  return {
    ...list,
    total_unread: Math.max(0, (list.total_unread ?? 0) - unread),
    threads: list.threads?.map((thread) =>
      isSameId(thread.id, threadId) ? { ...thread, unread_count: 0 } : thread,
    ),
  };
}
