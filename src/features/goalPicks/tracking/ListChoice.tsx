/*
 * Draws one list as a row that can be chosen, with a look for free, for selected and for already
 * holding the chart. The parent keeps the selection and is told of presses, so the row has no
 * state.
 */
import { StyleSheet } from "react-native";
import { colorOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type ListChoiceProps = {
  name: string;
  /** The chart is in it. */
  isDone: boolean;
  selected: boolean;
  onPress: () => void;
};

/**
 * `isDone` goes before `selected` for the mark, which is then emerald instead of accent. It also
 * fades the row, turns presses off and adds the words to the spoken label. The accent border
 * follows `selected` alone.
 */
export function ListChoice({ name, isDone, selected, onPress }: ListChoiceProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const accent = colorOf(theme, "accent");
  return (
    <Press
      label={isDone ? `${name}, already added` : name}
      selected={selected}
      disabled={isDone}
      onPress={onPress}
      style={[styles.row, selected && { borderColor: accent }, isDone && styles.done]}
    >
      {isDone || selected ? (
        <IconSymbol name="checkmark.circle.fill" color={isDone ? "emerald" : accent} />
      ) : (
        <IconSymbol name="circle" color="textDim" />
      )}
      <Txt kind="label" numberOfLines={1} style={styles.name}>
        {name}
      </Txt>
      {isDone && (
        <Txt kind="caption" color="textMuted">
          Already added
        </Txt>
      )}
    </Press>
  );
}

/**
 * A function because the border color depends on the theme. Being outside the component, it stays
 * the same function from render to render.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      paddingHorizontal: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    name: { flex: 1 },
    done: { opacity: 0.5 },
  });
