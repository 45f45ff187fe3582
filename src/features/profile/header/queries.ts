/*
 * Holds the server calls behind the actions on another player's profile: reading and changing the
 * notification settings, and opening a conversation. The settings query and its write share one
 * cache key, so a change shows up without a second request. Opening a conversation refreshes the
 * inbox and then moves to the conversation's page.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useNavigation } from "expo-router";
import { changeCached } from "@/api/cache";
import type { ActivityNotificationChanges } from "@/api/groups/social";
import { getMessagesInboxQueryKey } from "@/api/messageKeys";
import type { ActivityNotificationPrefs } from "@/api/records/social";
import { messagesApi, socialApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds this key to the app's shared key type by declaration merging, so its shape is declared
 * beside the query that uses it.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "activity-notif-prefs": [player: string];
  }
}

export const notificationSettingsQuery = (player: string) =>
  queryOptions({
    queryKey: ["activity-notif-prefs", player],
    queryFn: async () =>
      recordFrom<ActivityNotificationPrefs>(await socialApi.activityNotifications(player)),
    staleTime: 60_000,
  });

/** Changes what the user is told about the player. Each switch counts, so they go one after the other. */
export function useNotificationSetting(player: string) {
  const cache = useQueryClient();
  return useWrite({
    name: "activity-notifications",
    item: player,
    queued: true,
    mutationFn: async (change: ActivityNotificationChanges) =>
      recordFrom(await socialApi.setActivityNotifications(player, change)),
    // The service's answer replaces the cached settings whole, so the switches show what it
    // stored.
    onSuccess: (settings) =>
      changeCached(cache, { queryKey: notificationSettingsQuery(player).queryKey }, () => settings),
  });
}

const cannotOpen = "Could not open the conversation.";

/** Opens the conversation with the player, which the service creates if there is none. */
export function useOpenConversation(player: string) {
  const cache = useQueryClient();
  const { user } = useAuth();
  const navigation = useNavigation();
  const { write, isPending } = useWrite({
    name: "open-conversation",
    item: player,
    async mutationFn() {
      const { conversation } = recordFrom(await messagesApi.getOrCreateDirect(player));
      const { id } = recordFrom(conversation);
      // An answer without an id counts as a failure. Throwing sends it to onError, and no page is
      // opened.
      if (!id) throw new Error(cannotOpen);
      return id;
    },
    // The conversation may be new, so the inbox is marked stale. Nothing waits for the reload.
    onSuccess: () => void cache.invalidateQueries({ queryKey: getMessagesInboxQueryKey(user?.id) }),
    onError: (error) => notifyFailure("Message", error, cannotOpen),
  });
  return {
    isPending,
    // Creating the conversation takes time. If the user has left this screen meanwhile, the page
    // is not opened over whatever they went to.
    open: () =>
      write(undefined, (id) => navigation.isFocused() && openPath(links.conversation(id))),
  };
}
