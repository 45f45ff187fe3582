import { type Ref, useState } from "react";
import {
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
} from "react-native";
import { font, radius, space, touchSize } from "./scale";
import { showFocusedField } from "./scrollIntoView";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type FieldProps = TextInputProps & {
  ref?: Ref<TextInputInstance>;
  label?: string;
  hint?: string;
  error?: string;
};

/** A text field with its label above, and its hint or error below. */
export function Field({ label, hint, error, style, onFocus, onBlur, ...rest }: FieldProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.field}>
      {label && (
        <Txt kind="small" weight="600" color="textMuted">
          {label}
        </Txt>
      )}
      <TextInput
        accessibilityLabel={label ?? rest.placeholder}
        placeholderTextColor={theme.textDim}
        selectionColor={theme.accent}
        {...rest}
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
          focused && styles.focused,
          !!error && styles.wrong,
          style,
        ]}
      />
      {(error || hint) && (
        <Txt kind="caption" color={error ? "danger" : "textDim"}>
          {error || hint}
        </Txt>
      )}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    field: { gap: space.xs, alignSelf: "stretch" },
    input: {
      ...font.body,
      // A line height would push the text of a one-line field off centre.
      lineHeight: undefined,
      minHeight: touchSize,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      color: theme.text,
      backgroundColor: theme.surfaceMuted,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      outlineStyle: "none" as never,
    },
    tall: { minHeight: 88, textAlignVertical: "top" },
    focused: { borderColor: theme.accent },
    wrong: { borderColor: theme.danger },
  });
