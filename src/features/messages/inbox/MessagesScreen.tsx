/*
 * Chooses between the player's inbox and the Instagram inbox, which the caller passes in as a
 * ready element, by the viewer's rights and the channel in the address.
 */
import { useLocalSearchParams } from "expo-router";
import type { ReactNode } from "react";
import { ChannelSwitch } from "@/kit/channels/ChannelSwitch";
import { isAdmin } from "@/shell/access";
import { useAuth } from "@/shell/session";
import { Inbox } from "./Inbox";

/** The player's conversations. Administrators can switch to the venue's Instagram inbox. */
export function MessagesScreen({ instagram }: { instagram: ReactNode }) {
  const { user } = useAuth();
  const { channel } = useLocalSearchParams<{ channel?: string }>();
  // Comes before the channel is looked at, so ?channel=instagram changes nothing for a player.
  if (!isAdmin(user)) return <Inbox />;
  return channel === "instagram" ? instagram : <Inbox head={<ChannelSwitch channel="tavoro" />} />;
}
