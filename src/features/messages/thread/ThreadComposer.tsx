/*
 * Holds the writing area of a conversation: who is typing, the message answered or edited, the
 * last failure, the photo button and the text field. The text and its target come from
 * `useSending`, which also sends them. Photos take their own path: they are picked here and handed
 * to `onSendPhoto` with the reply they belong to. The two have separate busy states, so a photo on
 * its way doesn't keep words from being sent.
 */
import { onlineManager } from "@tanstack/react-query";
import { type Ref, useState } from "react";
import { StyleSheet, type TextInputInstance, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { User } from "@/api/records/account";
import type { Message } from "@/api/records/messages";
import { maxLetters } from "@/kit/chat/writing";
import { Composer } from "@/kit/comments/Composer";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import { draftOf } from "@/lib/drafts";
import { keyboardLift } from "@/lib/keyboard";
import { wait } from "@/lib/wait";
import type { PickedImage } from "@/platform/images";
import { notifyFailure } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { useIsWriting } from "@/ui/useWrite";
import type { Thread } from "../queries";
import { TargetBanner } from "./TargetBanner";
import { TypingRow } from "./TypingRow";
import { useSending } from "./useSending";
import { useTypingIndicator } from "./useTypingIndicator";
import { photoWrite } from "./writes";
import { writings } from "./writing";

type ThreadComposerProps = {
  conversationId: string;
  /** As the service last told it. */
  thread: Thread | undefined;
  viewer: User;
  inputRef: Ref<TextInputInstance>;
  onSend: () => void;
  /**
   * `replyTo` is undefined if the photo answers nothing.
   */
  onSendPhoto: (image: PickedImage, replyTo: Message | undefined) => void;
};

/** Everything below the messages. What changes with each letter stays in here, so that typing draws no message anew. */
export function ThreadComposer(props: ThreadComposerProps) {
  const { conversationId, thread, viewer, inputRef, onSendPhoto } = props;
  const styles = useThemedStyles(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const { typingUsers, emitTyping } = useTypingIndicator(conversationId, viewer.id);
  const { writing, setText, callOff, isPending, send } = useSending(props);
  // Asks for photo writes by conversation, so this doesn't depend on the picking having been
  // started by this very component.
  const isSendingPhoto = useIsWriting(photoWrite, conversationId);
  const { text, replyTo, editing, failure } = writing;
  // A field of one line would glue the lines of an edited text together.
  const [hasLines, setLines] = useState(false);
  // Set while rendering, so React renders again before anything is drawn in the wrong form. "a"
  // keeps the single line, and "a\nb" switches to several. Deleting the break doesn't switch back;
  // only an empty text does, so the field keeps its form in the middle of writing. After either
  // switch the condition is false, which ends the repetition.
  if (hasLines ? !text : text.includes("\n")) setLines(!hasLines);

  // The order matters: pick, wait if offline, and only then compare the draft, as it can change
  // during both. `replyTo` is the one from the render in which the button was pressed.
  const sendPhoto = async () => {
    const image = await pickPhoto({ quality: 0.7 });
    // Picking nothing ends here without a notice. An error thrown on the way goes to
    // `tellFailure`.
    if (!image) return;
    // Android gives the connection back a moment after the picker has closed.
    if (!onlineManager.isOnline()) await wait(1_500);
    // Reading it took a while.
    const isSame = draftOf(writings, viewer.id, conversationId).replyTo === replyTo;
    // If the draft has meanwhile turned to another message or dropped its reply, the photo goes
    // out as an answer to none.
    onSendPhoto(image, isSame ? replyTo : undefined);
  };
  const tellFailure = (failure: unknown) => notifyFailure("Could not choose a photo", failure);
  // The answered message is looked up in the thread by its id, so that the banner shows its
  // present state, such as unsent. The draft's own copy serves if it isn't found. An old failure
  // is hidden while a new attempt runs.
  return (
    <View style={[styles.panel, keyboardLift(keyboard, bottom, space.s)]}>
      <Column gap="s">
        <TypingRow people={typingUsers} />
        <TargetBanner
          replyTo={thread?.messages.find(({ id }) => id === replyTo?.id) ?? replyTo}
          editing={editing}
          onClose={callOff}
        />
        {failure && !isPending && <Notice text={failure} />}
        <Row gap="xs">
          <IconButton
            icon="photo"
            label="Send a photo"
            busy={isSendingPhoto}
            onPress={() => void sendPhoto().catch(tellFailure)}
          />
          <View style={styles.field}>
            <Composer
              singleLine={!hasLines}
              enterSends={hasLines}
              inputRef={inputRef}
              placeholder={editing ? "Edit message…" : "Message…"}
              maxLength={maxLetters}
              sendIcon={editing ? "checkmark" : undefined}
              sendLabel={editing ? "Save" : "Send"}
              hideError
              draft={{
                text,
                setText(next) {
                  setText(next);
                  // Emptying the field doesn't count as typing.
                  if (next) emitTyping();
                },
                submit: send,
                busy: isPending,
                canSend: !!text.trim() && !isPending,
                error: undefined,
              }}
            />
          </View>
        </Row>
      </Column>
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      paddingTop: space.s,
      paddingLeft: space.s,
      paddingRight: space.m,
      backgroundColor: theme.surface,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
    field: { flex: 1, minWidth: 0 },
  });
