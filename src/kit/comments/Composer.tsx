import type { Ref } from "react";
import {
  ActivityIndicator,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  useWindowDimensions,
  View,
} from "react-native";
import type { Draft } from "@/kit/moderation/useGatedSend";
import { isAtDesk } from "@/platform/atDesk";
import { sendByEnter } from "@/platform/enterKey";
import { keepFocus } from "@/platform/keepFocus";
import { Button } from "@/ui/Button";
import { caretColors } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { font, space, touchSize } from "@/ui/scale";
import { showFocusedField } from "@/ui/scrollIntoView";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { COMPOSER_MAX_HEIGHT, composerHeightFor } from "./composerHeight";
import { useComposerHeight } from "./useComposerHeight";

const singleLineHeight = 38;
const hintLine = 20;

type ComposerProps = {
  draft: Draft;
  placeholder?: string;
  /** May be longer than the field, and is cut to one line then. */
  longPlaceholder?: boolean;
  /** Null for as much as one likes. */
  maxLength?: number | null;
  maxHeight?: number;
  /** On a phone one line, sent with the return key. */
  singleLine?: boolean;
  /** Several lines, sent with Enter on a phone, too. With Shift, it starts a new line. */
  enterSends?: boolean;
  inputRef?: Ref<TextInputInstance>;
  /** The field's accessibility label, unless it is the placeholder. */
  label?: string;
  sendLabel?: string;
  sendIcon?: IconName;
  /** A word on the button in place of the paper plane. */
  sendWord?: string;
  /** For callers that show the failure themselves. */
  hideError?: boolean;
  autoFocus?: boolean;
  readOnly?: boolean;
};

/** A text field for whatever others will read, with its send button and the last failure. */
export function Composer(props: ComposerProps) {
  const { draft, placeholder = "Add a comment…", maxLength = 1000 } = props;
  const { maxHeight = COMPOSER_MAX_HEIGHT, sendWord, sendLabel = "Send", hideError } = props;
  const { enterSends, inputRef, label = placeholder, longPlaceholder } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const size = useComposerHeight();
  const { fontScale } = useWindowDimensions();
  // A field that is emptied from outside doesn't report its new size.
  const hintHeight = composerHeightFor(2 * space.s + hintLine * fontScale);
  const height = draft.text ? Math.min(size.height, maxHeight) : hintHeight;
  const singleLine = props.singleLine && !isAtDesk;
  // A key knows nothing of what locks the button.
  const send = () => {
    if (draft.canSend) void draft.submit();
  };
  return (
    <Column gap="xs">
      <Row gap="s" align="flex-end">
        <View style={styles.box}>
          <TextInput
            ref={inputRef}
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
            {...((enterSends || isAtDesk) && sendByEnter(send))}
            maxLength={maxLength ?? undefined}
            placeholder={placeholder}
            placeholderTextColor={longPlaceholder ? "transparent" : theme.textDim}
            {...caretColors(theme)}
            accessibilityLabel={label}
            autoFocus={props.autoFocus}
            readOnly={props.readOnly}
            onFocus={showFocusedField}
            style={[styles.input, singleLine ? styles.line : { height }]}
          />
          {longPlaceholder && !draft.text && (
            <View aria-hidden style={styles.placeholder}>
              <Txt color="textDim" numberOfLines={1}>
                {placeholder}
              </Txt>
            </View>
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
            icon={props.sendIcon ?? "paperplane.fill"}
            busy={draft.busy}
            disabled={!draft.canSend}
            onPress={send}
          />
        )}
      </Row>
      {draft.error && !hideError && <ErrorLine error={null} fallback={draft.error} />}
    </Column>
  );
}

type SendButtonProps = {
  label: string;
  icon: IconName;
  busy: boolean;
  disabled: boolean;
  onPress: () => void;
};

function SendButton({ label, icon, busy, disabled, onPress }: SendButtonProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      {...keepFocus}
      label={label}
      busy={busy}
      disabled={disabled}
      hitSlop={(touchSize - singleLineHeight) / 2}
      onPress={onPress}
      style={[styles.send, disabled && !busy && styles.off]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={theme.textOnAccent} />
      ) : (
        <IconSymbol name={icon} size={18} color="textOnAccent" />
      )}
    </Press>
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
      // A line height would push the text of a one-line field off centre.
      lineHeight: undefined,
      paddingHorizontal: space.l,
      paddingVertical: space.s,
      color: theme.text,
      textAlignVertical: "center",
      outlineStyle: "none" as never,
    },
    // Large letters need more.
    line: { minHeight: singleLineHeight, includeFontPadding: false },
    placeholder: {
      ...StyleSheet.absoluteFill,
      justifyContent: "center",
      paddingHorizontal: space.l,
      pointerEvents: "none",
    },
    word: { minHeight: singleLineHeight, justifyContent: "center" },
    send: {
      width: singleLineHeight,
      height: singleLineHeight,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: singleLineHeight / 2,
      backgroundColor: theme.accent,
    },
    off: { opacity: 0.4 },
  });
