/*
 * Wraps the recipient picker in a bottom sheet and chooses its wording and tone. Whether there is
 * anything to send decides between sharing and starting a chat. The picker does the sending and
 * calls onClose when it is done.
 */
import type { Id } from "@/api/address";
import { BottomSheet } from "@/ui/BottomSheet";
import type { Delivery } from "./queries";
import { RecipientPicker } from "./RecipientPicker";
import { useTone } from "./useTone";

export type SendToMessageSheetProps = Delivery & {
  visible: boolean;
  onClose: () => void;
  title?: string;
  description?: string;
  /** "amber" for a challenge. */
  tone?: "cyan" | "amber";
  /** Opens the chosen conversation if there is nothing to send. */
  onOpenConversation?: (conversationId: Id) => void;
};

/** Sends something to a player or a squad. Without anything to send, it starts a conversation. */
export function SendToMessageSheet(props: SendToMessageSheetProps) {
  const { visible, onClose, description, payload, preparePayload, onOpenConversation } = props;
  const tone = useTone(props.tone);
  // Decided before the tone: an amber sheet without a card still says "Chat", not "Challenge".
  const starts = !payload && !preparePayload;
  const words = starts
    ? { eyebrow: "New message", title: "Start a conversation", action: "Chat" }
    : props.tone === "amber"
      ? { eyebrow: "Challenge a player", title: "Send to player", action: "Challenge" }
      : { eyebrow: "Share to chat", title: "Send to player", action: "Send" };
  // A given title replaces only the title. The eyebrow and the action keep following the case
  // above.
  const head = {
    eyebrow: words.eyebrow.toUpperCase(),
    eyebrowColor: tone.words,
    title: props.title ?? words.title,
    subtitle: description,
  };
  // The sheet's own scrolling is off because the picker brings a scrolling list.
  return (
    <BottomSheet {...head} visible={visible} onClose={onClose} scroll={false}>
      <RecipientPicker
        delivery={{ payload, preparePayload }}
        action={words.action}
        tone={tone}
        onClose={onClose}
        onOpenConversation={starts ? onOpenConversation : undefined}
      />
    </BottomSheet>
  );
}
