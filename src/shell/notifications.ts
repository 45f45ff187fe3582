/*
 * Reads the notification tray and the inbox for their badges, and carries out what a user does to
 * tray entries. Both reads are cached per user, don't run without a user id, and pass their
 * answers through `recordFrom` and `recordsIn` before anything counts them. A new entry at the top
 * of the tray sets off `refreshAll`. Once a write is confirmed, `useTrayChanges` edits the cached
 * tray under the key of the same query and then has it read again.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { NotificationTrayAnswer, TrayNotification, User } from "@/api/records/account";
import type { Conversation } from "@/api/records/messages";
import { authApi, messagesApi } from "@/api/registry";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "notifications-badge": [userId: string | null];
    "messages-inbox-badge": [userId: string | null];
  }
}

type UserId = string | null | undefined;

/**
 * Within these 10 seconds a newly mounted reader uses the cached answer instead of asking again.
 */
const freshMs = 10_000;
export const badgeRefetchMs = 15_000;

/** Shared by the tray and the bell's badge. What is new in it may have changed whatever is on screen. */
export const notificationsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: ["notifications-badge", userId ?? null],
    async queryFn({ client, queryKey }) {
      const tray = recordFrom(await authApi.getNotifications());
      const notifications = recordsIn(tray.notifications);
      // Looked up after the answer has arrived, so it includes changes made during the read. On
      // the first read there is none, which is why that never counts as news. With 5 and 4 known,
      // an answer of 6, 5, 4 is news; one that starts with 4, because 5 was dismissed, isn't.
      const known = client.getQueryData<Tray>(queryKey)?.notifications;
      const [latest] = notifications;
      // Those further down may only have moved up.
      const isNews = latest && known && !known.some(({ id }) => isSameId(id, latest.id));
      if (isNews) refreshAll(client);
      return { ...tray, notifications };
    },
    enabled: !!userId,
    staleTime: freshMs,
    // Or the refresh would begin with this very read, again and again.
    meta: { follows: "visits" },
  });

export const inboxBadgeQuery = (userId: UserId) =>
  queryOptions({
    queryKey: ["messages-inbox-badge", userId ?? null],
    queryFn: async () => {
      const inbox = recordFrom(await messagesApi.conversations());
      return { conversations: recordsIn(inbox.conversations) };
    },
    enabled: !!userId,
    staleTime: freshMs,
  });

/**
 * A missing or unreadable number counts as 0, since `Number(undefined)` is NaN; one bad entry
 * would otherwise turn a whole sum into NaN.
 */
const count = (value: unknown) => Number(value) || 0;

export const unreadCount = (tray?: NotificationTrayAnswer) => count(tray?.unread_count);
export const invitationCount = (tray?: NotificationTrayAnswer) => count(tray?.invitation_count);

/** Without those by people whose conversations the inbox hides: nobody could ever read them. */
export function unreadMessages(
  inbox?: { conversations: readonly Conversation[] },
  blocked?: User["blocked_user_ids"],
) {
  const hidden = Array.isArray(blocked) ? blocked : [];
  return (inbox?.conversations ?? [])
    .filter(({ partner }) => !hidden.some((id) => isSameId(id, partner?.user_id)))
    .reduce((sum, { unread_count }) => sum + count(unread_count), 0);
}

type Tray = NotificationTrayAnswer & { notifications: TrayNotification[] };

/** The tray with these entries marked as read. */
function withRead(tray: Tray, isMeant: (entry: TrayNotification) => boolean): Tray {
  // Entries already read are left out, or the count would drop twice for them. With 30 unread,
  // marking one new entry gives 29, and marking it again returns the same tray.
  const news = tray.notifications.filter((entry) => !entry.read && isMeant(entry));
  if (!news.length) return tray;
  return {
    ...tray,
    notifications: tray.notifications.map((entry) =>
      news.includes(entry) ? { ...entry, read: true } : entry,
    ),
    unread_count: Math.max(0, unreadCount(tray) - news.length),
  };
}

/**
 * Takes only the lowered count from `withRead`; the list is filtered from the original. Dismissing
 * an unread entry thus lowers the count, dismissing a read one doesn't.
 */
const without = (tray: Tray, isMeant: (entry: TrayNotification) => boolean): Tray => ({
  ...withRead(tray, isMeant),
  notifications: tray.notifications.filter((entry) => !isMeant(entry)),
});

/** Not optimistic: entries only change once the service has confirmed. */
export function useTrayChanges(userId: UserId) {
  const client = useQueryClient();
  const { queryKey } = notificationsQuery(userId);
  // The cache changes first, so the screen follows at once and keeps the change even if the read
  // after it fails. That read isn't awaited, so the write doesn't last longer for it.
  const show = (change: (tray: Tray) => Tray) => {
    changeCached(client, { queryKey }, change);
    void client.invalidateQueries({ queryKey });
  };
  const is = (id: Id) => (entry: TrayNotification) => entry.id === id;
  const idOf = (id: Id) => id;
  const read = useWrite({
    name: "read-notification",
    item: idOf,
    mutationFn: authApi.markNotificationRead,
    onSuccess: (_, id) => show((tray) => withRead(tray, is(id))),
  });
  const readAll = useWrite({
    name: "read-all-notifications",
    mutationFn: authApi.markAllNotificationsRead,
    // Older ones count as well, and may not be listed.
    onSuccess: () => show((tray) => ({ ...withRead(tray, () => true), unread_count: 0 })),
  });
  const dismissal = useWrite({
    name: "dismiss-notification",
    item: idOf,
    mutationFn: authApi.dismissNotification,
    onSuccess: (_, id) => show((tray) => without(tray, is(id))),
  });
  // `markAllRead` is wrapped so that a press handler's event can't reach `write` as an argument.
  return { markRead: read.write, markAllRead: () => readAll.write(), dismiss: dismissal.write };
}
