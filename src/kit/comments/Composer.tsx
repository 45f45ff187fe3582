import type { Ref } from "react";
import {
  ActivityIndicator,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
} from "react-native";
import type { Draft } from "@/kit/moderation/useGatedSend";
import { sendByEnter } from "@/platform/enterKey";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { font, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { COMPOSER_MAX_HEIGHT, COMPOSER_MIN_HEIGHT } from "./composerHeight";
import { useComposerHeight } from "./useComposerHeight";

const singleLineHeight = 38;

type ComposerProps = {
  draft: Draft;
  placeholder?: string;
  /** It may need more than the one line that an empty field has, and is shortened then. */
  longPlaceholder?: boolean;
  maxLength?: number;
  maxHeight?: number;
  /** The return key sends. */
  singleLine?: boolean;
  /** The return key sends from a field of several lines. */
  enterSends?: boolean;
  /** For a screen that puts the cursor into the field. */
  inputRef?: Ref<TextInputInstance>;
  /** What a screen reader says of the field, if not the placeholder. */
  label?: string;
  sendLabel?: string;
  /** A word on the button in place of the paper plane. */
  sendWord?: string;
  /** For those who show a failure elsewhere, or not at all. */
  hideError?: boolean;
  autoFocus?: boolean;
  onFocus?: () => void;
};

/** Where people write for others: the field, its button, and what went wrong. */
export function Composer(props: ComposerProps) {
  const { draft, placeholder = "Add a comment…", maxLength = 1000, singleLine } = props;
  const { maxHeight = COMPOSER_MAX_HEIGHT, sendWord, sendLabel = "Send", hideError } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const size = useComposerHeight();
  // What has been sent leaves the field without the field telling its new size.
  const height = draft.text ? Math.min(size.height, maxHeight) : COMPOSER_MIN_HEIGHT;
  const send = () => void draft.submit();
  return (
    <Column gap="xs">
      <Row gap="s" align="flex-end">
        <View style={styles.box}>
          <TextInput
            ref={props.inputRef}
            multiline={!singleLine}
            value={draft.text}
            onChangeText={(next) => {
              size.onChangeText(draft.text, next);
              draft.setText(next);
            }}
            onContentSizeChange={size.onContentSizeChange}
            onSubmitEditing={singleLine ? send : undefined}
            blurOnSubmit={false}
            returnKeyType={singleLine ? "send" : undefined}
            {...(props.enterSends && sendByEnter(send))}
            maxLength={maxLength}
            placeholder={placeholder}
            placeholderTextColor={props.longPlaceholder ? "transparent" : theme.textDim}
            selectionColor={theme.accent}
            accessibilityLabel={props.label ?? placeholder}
            autoFocus={props.autoFocus}
            onFocus={props.onFocus}
            style={[styles.input, { height: singleLine ? singleLineHeight : height }]}
          />
          {props.longPlaceholder && !draft.text && (
            <Txt aria-hidden color="textDim" numberOfLines={1} style={styles.placeholder}>
              {placeholder}
            </Txt>
          )}
        </View>
        {sendWord ? (
          <View style={styles.word}>
            <Button
              small
              label={sendWord}
              busy={draft.busy}
              disabled={!draft.canSend}
              onPress={send}
            />
          </View>
        ) : (
          <SendButton
            label={sendLabel}
            busy={draft.busy}
            disabled={!draft.canSend}
            onPress={send}
          />
        )}
      </Row>
      {!hideError && !!draft.error && (
        <Txt kind="small" color="danger" role="alert">
          {draft.error}
        </Txt>
      )}
    </Column>
  );
}

type SendButtonProps = { label: string; busy: boolean; disabled: boolean; onPress: () => void };

function SendButton({ label, busy, disabled, onPress }: SendButtonProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  if (busy) {
    return (
      <View style={[styles.send, styles.busy]}>
        <ActivityIndicator size="small" color={theme.textOnAccent} />
      </View>
    );
  }
  return (
    <IconButton
      icon="paperplane.fill"
      label={label}
      size={18}
      box={singleLineHeight}
      color={theme.textOnAccent}
      disabled={disabled}
      onPress={onPress}
      style={styles.send}
    />
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      flex: 1,
      minWidth: 0,
      borderRadius: singleLineHeight / 2,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    input: {
      ...font.body,
      // A line height would push the text of a one-line field off its middle.
      lineHeight: undefined,
      paddingHorizontal: space.l,
      paddingVertical: space.s,
      color: theme.text,
      textAlignVertical: "center",
      outlineStyle: "none" as never,
    },
    placeholder: {
      position: "absolute",
      top: 0,
      left: space.l,
      right: space.l,
      lineHeight: COMPOSER_MIN_HEIGHT,
      pointerEvents: "none",
    },
    word: { minHeight: singleLineHeight, justifyContent: "center" },
    send: { backgroundColor: theme.accent },
    busy: {
      width: singleLineHeight,
      height: singleLineHeight,
      justifyContent: "center",
      borderRadius: singleLineHeight / 2,
    },
  });
