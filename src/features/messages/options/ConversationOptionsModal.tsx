import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import type { Conversation, Message } from "@/api/records/messages";
import { BottomSheet } from "@/ui/BottomSheet";
import { inkOn, layered, thin } from "@/ui/colors";
import { confirmAction } from "@/ui/dialogs";
import { useTheme } from "@/ui/theme";
import { getChatThemePalette } from "../themes";
import { OptionsHead } from "./OptionsHead";
import { OptionsPanes } from "./OptionsPanes";
import { useLeaveSquad } from "./squadWrites";

type ConversationOptionsModalProps = {
  visible: boolean;
  onClose: () => void;
  conversationId: string;
  /** Null while the thread loads. */
  conversation: Conversation | null;
  /** Those the thread has loaded, of blocked users as well. */
  messages: readonly Message[];
  viewerId: string;
  onStomp: () => void;
  /** Called once the viewer has left the squad and has the conversation before them. */
  onLeft: () => void;
};

/** Everything about a conversation that isn't a message. */
export function ConversationOptionsModal(props: ConversationOptionsModalProps) {
  const { visible, onClose, conversationId, conversation, viewerId, onLeft } = props;
  const { theme } = useTheme();
  const leave = useLeaveSquad(conversationId);
  const { accent } = getChatThemePalette(conversation?.theme, theme);
  const chatAccent = inkOn(layered("#000000", theme.card), accent);

  // By the time the service has answered, another page may lie over the conversation.
  const isInFront = useIsFocused();
  const [hasLeft, setLeft] = useState(false);
  useEffect(() => {
    if (!hasLeft || !isInFront) return;
    setLeft(false);
    onClose();
    onLeft();
  }, [hasLeft, isInFront, onClose, onLeft]);

  const askToLeave = () =>
    confirmAction(
      "Leave squad?",
      "You won't see new messages or be able to post here. Other members can re-add you later.",
      () => leave.write(viewerId, () => setLeft(true)),
      { confirmLabel: "Leave", destructive: true },
    );

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      motion="fade"
      backdropLabel="Close options"
      maxHeight="88%"
      scroll={false}
      head={<OptionsHead conversation={conversation} chatAccent={chatAccent} />}
      headColor={thin(chatAccent, 0.08)}
    >
      <OptionsPanes
        // A thread that is still loading may turn out to be a squad's.
        key={conversation?.kind === "squad" ? "squad" : "direct"}
        conversationId={conversationId}
        conversation={conversation}
        messages={props.messages}
        chatAccent={chatAccent}
        onClose={onClose}
        onStomp={props.onStomp}
        onLeave={askToLeave}
      />
    </BottomSheet>
  );
}
