/*
 * Draws a search input in a box, after a magnifying glass and before a spinner or a cross. The
 * text lives with the parent: `value` comes in, and what is typed goes out through `onChangeText`.
 * The cross shows only while no search is running and the field has text. Inside a `Rest` that is
 * sending, the input dims and can't be edited.
 */
import { ActivityIndicator, StyleSheet, TextInput, type TextInputProps, View } from "react-native";
import { caretColors } from "./colors";
import { IconButton } from "./IconButton";
import { IconSymbol } from "./IconSymbol";
import { useIsResting } from "./Rest";
import { font, radius, space, touchSize } from "./scale";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";
import { useAutoFocus } from "./useAutoFocus";

type SearchFieldProps = TextInputProps & {
  value: string;
  onChangeText: (text: string) => void;
  /** A search is running. */
  busy?: boolean;
  clearLabel?: string;
  /** For a press on the cross that does more than to empty the field. */
  onClear?: () => void;
};

/** No autocorrection: names and titles are rarely dictionary words. */
export function SearchField(props: SearchFieldProps) {
  // `rest` keeps `value`, `onChangeText` and `autoFocus`, and goes to the input whole. A given
  // `onClear` replaces the call of `onChangeText("")`, so emptying the field is then up to the
  // caller.
  const { busy, clearLabel = "Clear search", onClear, ...rest } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const input = useAutoFocus(rest.autoFocus);
  const isResting = useIsResting();
  // On the input, what stands before `{...rest}` is a default that callers can override, and what
  // stands after it wins. So `editable={false}` and a resting form can each lock the field.
  return (
    <View style={styles.box}>
      <IconSymbol name="magnifyingglass" size={18} color="textDim" />
      <TextInput
        accessibilityLabel={rest.placeholder}
        placeholderTextColor={theme.textDim}
        {...caretColors(theme)}
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        returnKeyType="search"
        {...rest}
        editable={rest.editable !== false && !isResting}
        // Safari opens its keyboard only within the press that has opened the sheet.
        {...(process.env.EXPO_OS !== "web" && input)}
        style={[styles.input, isResting && { opacity: 0.5 }]}
      />
      {busy && <ActivityIndicator size="small" color={theme.spinner} />}
      {!busy && rest.value !== "" && (
        <IconButton
          icon="xmark"
          label={clearLabel}
          size={16}
          box={32}
          color="textDim"
          onPress={onClear ?? (() => rest.onChangeText(""))}
        />
      )}
    </View>
  );
}

/**
 * `lineHeight: undefined` has to come after `...font.body`, or a line height from there would stay
 * in force.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: touchSize,
      paddingLeft: space.m,
      paddingRight: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    input: {
      ...font.body,
      lineHeight: undefined,
      flex: 1,
      minWidth: 0,
      alignSelf: "stretch",
      paddingVertical: 0,
      color: theme.text,
      outlineStyle: "none" as never,
    },
  });
