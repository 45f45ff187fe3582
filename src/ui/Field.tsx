import {
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useState,
  useSyncExternalStore,
} from "react";
import {
  Keyboard,
  Platform,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
} from "react-native";
import { caretColors } from "./colors";
import { FieldFrame, type FieldFrameProps, fieldBox } from "./FieldFrame";
import { useIsResting } from "./Rest";
import { font } from "./scale";
import { showFocusedField } from "./scrollIntoView";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";
import { useAutoFocus } from "./useAutoFocus";

export type FieldProps = TextInputProps &
  FieldFrameProps & {
    ref?: Ref<TextInputInstance>;
    /** An `IconButton` or a spinner, inside at the end. */
    right?: ReactNode;
  };

/** Android 8 draws no text that is higher than the screen. */
const staysLow = Number(Platform.Version) < 28;

function watchKeyboard(tell: () => void) {
  const events = ["keyboardDidShow", "keyboardDidHide"] as const;
  const listeners = events.map((event) => Keyboard.addListener(event, tell));
  return () => {
    for (const listener of listeners) listener.remove();
  };
}

/** A text field with its label above, and its hint or error below. */
export function Field(props: FieldProps) {
  const { ref, label, hint, error, right, autoFocus, style, onFocus, onBlur, ...rest } = props;
  const isResting = useIsResting();
  const isOff = rest.editable === false || isResting;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const [focused, setFocused] = useState(false);
  // Back closes the keyboard, and leaves the focus.
  const isWriting = useSyncExternalStore(watchKeyboard, () => focused && Keyboard.isVisible());
  const input = useAutoFocus(autoFocus);
  useImperativeHandle(ref, () => input.ref.current as TextInputInstance);
  return (
    <FieldFrame label={label} hint={hint} error={error}>
      <View>
        <TextInput
          accessibilityLabel={label ?? rest.placeholder}
          placeholderTextColor={theme.textDim}
          {...caretColors(theme)}
          // Names and codes are rarely dictionary words. And what is turned into capitals while the keyboard still composes
          // it would be written twice.
          autoCorrect={rest.autoCapitalize ? false : undefined}
          {...rest}
          // Android would cut a stored text that is longer, and the next letter typed would save it so.
          maxLength={rest.maxLength && Math.max(rest.maxLength, rest.value?.length ?? 0)}
          {...input}
          editable={!isOff}
          onFocus={(event) => {
            setFocused(true);
            showFocusedField();
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[
            styles.input,
            rest.multiline && styles.tall,
            rest.multiline && (isWriting || staysLow) && styles.low,
            !!right && styles.beside,
            focused && styles.focused,
            !!error && styles.wrong,
            isOff && styles.off,
            style,
          ]}
        />
        {right && <View style={styles.right}>{right}</View>}
      </View>
    </FieldFrame>
  );
}

const endWidth = 36;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    input: {
      ...font.body,
      // A line height would push the text of a one-line field off centre.
      lineHeight: undefined,
      ...fieldBox(theme),
      color: theme.text,
      outlineStyle: "none" as never,
    },
    tall: { minHeight: 88, textAlignVertical: "top" },
    // While one writes, it fits above the keyboard. At other times a finger on it should scroll the page, not the text.
    low: { maxHeight: 260 },
    beside: { paddingRight: endWidth },
    right: {
      position: "absolute",
      top: 0,
      bottom: 0,
      right: 0,
      width: endWidth,
      alignItems: "center",
      justifyContent: "center",
    },
    focused: { borderColor: theme.accent },
    wrong: { borderColor: theme.danger },
    off: { opacity: 0.5 },
  });
