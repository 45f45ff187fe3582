import {
  type ReactNode,
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import {
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
} from "react-native";
import { FieldFrame, type FieldFrameProps, fieldBox } from "./FieldFrame";
import { OverlayShown } from "./overlayShown";
import { font } from "./scale";
import { showFocusedField } from "./scrollIntoView";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type FieldProps = TextInputProps &
  FieldFrameProps & {
    ref?: Ref<TextInputInstance>;
    /** An `IconButton` or a spinner, inside at the end. */
    right?: ReactNode;
  };

/** A text field with its label above, and its hint or error below. */
export function Field(props: FieldProps) {
  const { ref, label, hint, error, right, autoFocus, style, onFocus, onBlur, ...rest } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const [focused, setFocused] = useState(false);
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => input.current as TextInputInstance);
  // Android opens no keyboard for a field that gets the focus before its overlay does.
  const isShown = use(OverlayShown);
  useEffect(() => {
    if (autoFocus && isShown) input.current?.focus();
  }, [autoFocus, isShown]);
  return (
    <FieldFrame label={label} hint={hint} error={error}>
      <View>
        <TextInput
          accessibilityLabel={label ?? rest.placeholder}
          placeholderTextColor={theme.textDim}
          selectionColor={theme.accent}
          {...rest}
          // Android would cut a stored text that is longer, and the next letter typed would save it so.
          maxLength={rest.maxLength && Math.max(rest.maxLength, rest.value?.length ?? 0)}
          ref={input}
          autoFocus={autoFocus && isShown === undefined}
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
            !!right && styles.beside,
            focused && styles.focused,
            !!error && styles.wrong,
            rest.editable === false && styles.off,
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
