/*
 * Holds the reply area under an Instagram conversation: the text field, the buttons for saved and
 * rich replies, and the two sheets they open. The text draft and the sends live in useSending,
 * while this component keeps which sheet is open. Saved replies fill the draft, rich ones are sent
 * straight from their sheet, and both kinds of send tell the parent through onSend. When the
 * service says that replies are closed, a notice with its reason replaces the field.
 */
import { useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { User } from "@/api/records/account";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { Composer } from "@/kit/comments/Composer";
import { keyboardLift } from "@/lib/keyboard";
import { Button } from "@/ui/Button";
import { focusField } from "@/ui/focusField";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Told } from "@/ui/Told";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { usePageQuery } from "@/ui/usePageQuery";
import { savedRepliesQuery } from "../media/queries";
import type { InstagramConversation } from "./queries";
import { InstagramRichReplySheet } from "./sheets/InstagramRichReplySheet";
import { SavedRepliesPicker } from "./sheets/SavedRepliesPicker";
import { maxLetters, useSending } from "./useSending";

type AnswerPanelProps = {
  threadId: string;
  /** As the service last told it. */
  conversation: InstagramConversation | undefined;
  viewer: User;
  /**
   * Called when a send is started, not when it has succeeded.
   */
  onSend: () => void;
};

/** Everything below the messages. What changes with each letter stays in here, so that typing draws no message anew. */
export function AnswerPanel({ threadId, conversation, viewer, onSend }: AnswerPanelProps) {
  const styles = useThemedStyles(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const library = usePageQuery(savedRepliesQuery);
  const input = useRef<TextInputInstance>(null);
  // One value for both sheets, so they cannot be open together.
  const [sheet, setSheet] = useState<"saved" | "rich">();
  const close = () => setSheet(undefined);
  // Also called after a slow send, when another sheet may be open.
  const closeRich = () => setSheet((now) => (now === "rich" ? undefined : now));
  // Goes up by one with each call back from useSending. As a count it changes every time, 0 to 1
  // to 2, so the rich sheet can tell a second call from the first, which a flag left at true would
  // not show.
  const [richFound, setRichFound] = useState(0);
  const sending = useSending(threadId, conversation, viewer, () => {
    closeRich();
    setRichFound((count) => count + 1);
  });
  // Undefined until the conversation is loaded. The notice of a closed window needs a loaded
  // thread, so until then the composer is shown, but read-only.
  const thread = conversation?.thread;

  // Puts a saved reply into the field without sending it, so it can still be edited. It replaces
  // whatever was typed, and a reply without content empties the field.
  function insert({ content }: InstagramSavedReply) {
    sending.setText(content ?? "");
    close();
    // Only once the sheet has slid out: until then, its window keeps the keyboard to itself.
    setTimeout(() => focusField(input.current), 300);
  }
  // The sheets stand outside the choice between notice and composer, so one that is open stays
  // mounted if the reply window closes meanwhile. Errors of a send appear above the buttons; the
  // composer hides its own and is given none, or they would show twice.
  return (
    <View style={[styles.panel, keyboardLift(keyboard, bottom, space.s)]}>
      {thread && !thread.can_reply ? (
        <Row gap="m">
          <IconSymbol name="lock.fill" color="textMuted" />
          <Column fill>
            <Txt kind="label">Reply window closed</Txt>
            {thread.reply_window_reason && (
              <Txt kind="small" color="textMuted">
                {thread.reply_window_reason}
              </Txt>
            )}
          </Column>
        </Row>
      ) : (
        <Column gap="s">
          <Told error={sending.error} />
          <Row gap="s" wrap>
            <IconButton
              filled
              box={32}
              size={18}
              icon="text.bubble.fill"
              label="Open saved replies"
              onPress={() => setSheet("saved")}
            />
            <Button
              small
              variant="quiet"
              icon="plus.circle.fill"
              label="Photo · choices · link · post"
              accessibilityLabel="Send a rich Instagram reply"
              onPress={() => setSheet("rich")}
            />
            {thread?.reply_mode === "human_agent" && (
              <Txt kind="eyebrow" color="textMuted" style={styles.mode}>
                7-DAY HUMAN SUPPORT
              </Txt>
            )}
          </Row>
          <Composer
            inputRef={input}
            placeholder="Reply as the business…"
            label="Instagram reply"
            sendLabel="Send Instagram message"
            maxLength={maxLetters}
            readOnly={!thread?.can_reply}
            hideError
            draft={{
              text: sending.writing.text,
              setText: sending.setText,
              // Does not wait for the service: the parent hears of the send right after it starts.
              // Progress reaches the composer through busy, and a failure through sending.error.
              async submit() {
                sending.sendText();
                onSend();
              },
              busy: sending.isPending,
              canSend: sending.canSend,
              error: undefined,
            }}
          />
          <Txt kind="caption" color="textDim">
            Replies are sent from Instagram; Tavoro records which admin answered.
          </Txt>
        </Column>
      )}
      <SavedRepliesPicker
        visible={sheet === "saved"}
        query={library}
        onSelect={insert}
        onClose={close}
      />
      <InstagramRichReplySheet
        threadId={threadId}
        found={richFound}
        visible={sheet === "rich"}
        onClose={closeRich}
        onSend={(message) => {
          // The parent is told first; the result of the send then goes back to the sheet, which
          // stays open until closeRich is called.
          onSend();
          return sending.sendRich(message);
        }}
      />
    </View>
  );
}

/**
 * The automatic left margin pushes the support label to the far end of the button row.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      paddingTop: space.s,
      paddingHorizontal: space.m,
      backgroundColor: theme.surface,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
    mode: { marginLeft: "auto" },
  });
