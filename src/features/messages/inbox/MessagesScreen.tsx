import { useLocalSearchParams } from "expo-router";
import { ChannelSwitch } from "@/kit/channels/ChannelSwitch";
import { isAdmin } from "@/shell/access";
import { ComingSoon } from "@/shell/ComingSoon";
import { useAuth } from "@/shell/session";
import { Inbox } from "./Inbox";

/** The player's conversations. Administrators can switch to the venue's Instagram inbox. */
export function MessagesScreen() {
  const { user } = useAuth();
  const { channel } = useLocalSearchParams<{ channel?: string }>();
  if (!isAdmin(user)) return <Inbox />;
  if (channel !== "instagram") return <Inbox head={<ChannelSwitch channel="tavoro" />} />;
  return <ComingSoon title="Instagram" head={<ChannelSwitch channel="instagram" />} />;
}
