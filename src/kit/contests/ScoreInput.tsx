/*
 * Draws one labelled score, either as a number field or, when it may only be read, as a box with
 * the formatted number. The component holds no text of its own: each edit is reduced to digits,
 * handed to the parent through onChange, and comes back as the value. Whether that value is marked
 * is worked out afresh at each render. An impossible score is kept as typed and explained under
 * the field, never corrected.
 */
import { StyleSheet, TextInput, View } from "react-native";
import { formatNumber } from "@/lib/figures";
import { type Color, caretColors, colorOf, markOf } from "@/ui/colors";
import { Outcome } from "@/ui/Outcome";
import { useIsResting } from "@/ui/Rest";
import { Column } from "@/ui/Row";
import { font, radius, space } from "@/ui/scale";
import { showFocusedField } from "@/ui/scrollIntoView";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { isImpossible, sanitizeScore } from "./scoreEntry";

type ScoreInputProps = {
  /** Whose score it is. */
  name: string;
  /** Shown above the field in place of the name. */
  label?: string;
  /** Digits. Marked if they are no score of the game. */
  value: string;
  onChange: (digits: string) => void;
  placeholder?: string;
  /** Off for whoever may only read it. */
  editable?: boolean;
  /** Something is being sent. */
  disabled?: boolean;
  /** Marks the player who took the chart, or a team. */
  color?: Color;
};

/**
 * Shown and spoken alike. The bound that decides what is marked is highestScore in scoreEntry, so
 * the two have to be changed together.
 */
const limit = "At most 1,000,000";

/** One player's score from the cabinet. */
export function ScoreInput(props: ScoreInputProps) {
  const { name, label = name, value, onChange, placeholder = "0", editable = true, color } = props;
  const isResting = useIsResting();
  // Either reason alone turns the field off. The read-only box looks the same in both cases.
  const disabled = props.disabled || isResting;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // An empty field is not wrong, only unfilled: "" stays unmarked while "1000001" is marked. A
  // value that is only read is never marked, since its reader couldn't correct it.
  const isWrong = editable && isImpossible(value);
  // Danger wins over the player's color here, but the label above the field keeps that color.
  const ink = colorOf(theme, isWrong ? "danger" : (color ?? "text"));
  // The last entry matters for a field without a color, whose border would otherwise stay that of
  // the plain box. A colored field keeps its tint even when it is wrong.
  const box = [
    styles.box,
    color && { borderColor: ink, backgroundColor: markOf(theme, color).tint },
    isWrong && { borderColor: ink },
  ];
  return (
    <Column fill gap="xs">
      <Txt kind="small" weight="700" color={color ?? "textMuted"} align="center" numberOfLines={1}>
        {label}
      </Txt>
      {editable ? (
        <TextInput
          accessibilityLabel={`${name} score`}
          value={value}
          onChangeText={(typed) => onChange(sanitizeScore(typed))}
          placeholder={placeholder}
          placeholderTextColor={theme.textDim}
          {...caretColors(theme)}
          keyboardType="number-pad"
          selectTextOnFocus
          editable={!disabled}
          onFocus={showFocusedField}
          maxFontSizeMultiplier={1.2}
          style={[box, styles.digits, { color: ink }, disabled && styles.off]}
        />
      ) : (
        <View style={box}>
          <Txt color={ink} maxFontSizeMultiplier={1.2} style={styles.digits}>
            {value ? formatNumber(value) : "—"}
          </Txt>
        </View>
      )}
      {isWrong && (
        <Outcome isError stay spoken={limit}>
          <Txt kind="caption" color="danger" align="center">
            {limit}
          </Txt>
        </Outcome>
      )}
    </Column>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      minHeight: 56,
      justifyContent: "center",
      paddingHorizontal: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.surfaceMuted,
    },
    digits: {
      ...font.title,
      lineHeight: undefined,
      textAlign: "center",
      fontVariant: ["tabular-nums"],
      outlineStyle: "none" as never,
    },
    off: { opacity: 0.5 },
  });
