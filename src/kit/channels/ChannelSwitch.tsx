import { useNavigation } from "expo-router";
import { usePageQuery } from "@/ui/usePageQuery";
import { type Channel, MessagesChannelSwitcher } from "./MessagesChannelSwitcher";
import { instagramThreadsQuery } from "./queries";

type Params = { channel: Channel; selected?: ""; instagramThread?: "" };

/** The switch with its count. It changes the address, which the page follows. */
export function ChannelSwitch({ channel }: { channel: Channel }) {
  const { data } = usePageQuery(instagramThreadsQuery);
  // Not the router's `setParams`: while the app starts, that one changes another screen's parameters.
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  return (
    <MessagesChannelSwitcher
      channel={channel}
      instagramUnread={Number(data?.total_unread) || 0}
      onChange={(next) =>
        setParams(
          next === "instagram"
            ? { channel: next, selected: "" }
            : { channel: next, instagramThread: "" },
        )
      }
    />
  );
}
