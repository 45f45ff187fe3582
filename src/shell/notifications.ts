import { queryOptions, useMutation, useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";
import type { NotificationTrayAnswer, TrayNotification } from "@/api/records/account";
import type { Conversation } from "@/api/records/messages";
import { authApi, messagesApi } from "@/api/registry";
import { recordsIn } from "@/lib/records";
import { ageLabel, readTime, shortDate } from "@/lib/time";

type UserId = string | null | undefined;

const freshMs = 10_000;
export const badgeRefetchMs = 15_000;

/** The tray's list; the bell's badge counts the same answer. */
export const notificationsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: ["notifications-badge", userId ?? null],
    queryFn: () => authApi.getNotifications(),
    enabled: !!userId,
    staleTime: freshMs,
  });

export const inboxBadgeQuery = (userId: UserId) =>
  queryOptions({
    queryKey: ["messages-inbox-badge", userId ?? null],
    queryFn: () => messagesApi.conversations(),
    enabled: !!userId,
    staleTime: freshMs,
  });

const count = (value: unknown) => Number(value) || 0;

export const unreadCount = (tray?: NotificationTrayAnswer) => count(tray?.unread_count);
export const invitationCount = (tray?: NotificationTrayAnswer) => count(tray?.invitation_count);

export const notificationsOf = (tray?: NotificationTrayAnswer): TrayNotification[] =>
  recordsIn(tray?.notifications);

export const unreadMessages = (inbox?: { conversations?: Conversation[] }) =>
  recordsIn(inbox?.conversations).reduce((sum, { unread_count }) => sum + count(unread_count), 0);

/** Nothing changes on screen before the service has agreed, and a refusal leaves everything as it was. */
function useTrayChange<T>(userId: UserId, change: (input: T) => Promise<unknown>) {
  const queryClient = useQueryClient();
  const { mutateAsync } = useMutation({
    mutationFn: change,
    onSuccess: () => queryClient.invalidateQueries(notificationsQuery(userId)),
  });
  // An entry looks the same until the fresh list is there, and is easily pressed again.
  const running = useRef(new Set<T>()).current;
  return (input: T) => {
    if (running.has(input)) return;
    running.add(input);
    void mutateAsync(input)
      .catch(() => undefined)
      .finally(() => running.delete(input));
  };
}

export function useTrayChanges(userId: UserId) {
  return {
    markRead: useTrayChange(userId, (id: string | number) => authApi.markNotificationRead(id)),
    markAllRead: useTrayChange<void>(userId, () => authApi.markAllNotificationsRead()),
    dismiss: useTrayChange(userId, (id: string | number) => authApi.dismissNotification(id)),
  };
}

export function timeAgo(text: string | null | undefined) {
  const time = readTime(text);
  if (Number.isNaN(time)) return text ?? "";
  return ageLabel(time, Date.now(), { suffix: " ago", days: 30, later: shortDate });
}
