/*
 * Offers days as a row of chips, built from the given today, and reports the pressed one. The
 * choice lives with the caller: a press calls onChoose, and the mark moves when a new chosen comes
 * back.
 */
import { StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useChosenInView } from "@/ui/useChosenInView";
import { buildDateChips } from "./passDays";

type DayChipsProps = { today: string; chosen: string; onChoose: (day: string) => void };

/** The day for which a pass is bought. */
export function DayChips({ today, chosen, onChoose }: DayChipsProps) {
  const styles = useThemedStyles(makeStyles);
  // The two belong together: rail goes to the row, and place gives every chip a layout handler
  // under its day. Without those positions the hook couldn't tell where the chosen chip lies.
  const { rail, place } = useChosenInView(chosen);
  return (
    <Rail ref={rail}>
      {buildDateChips(today).map(({ value, label, sub }) => {
        // Days are compared as strings, so chosen must be written just like the chips' values. If
        // it matches none, no chip is marked.
        const isChosen = value === chosen;
        return (
          <Press
            key={value}
            selected={isChosen}
            onPress={() => onChoose(value)}
            onLayout={place(value)}
            style={[styles.chip, isChosen && styles.chosen]}
          >
            <Txt kind="label" color={isChosen ? "accent" : "text"}>
              {label}
            </Txt>
            <Txt kind="caption" color={isChosen ? "accent" : "textMuted"}>
              {sub}
            </Txt>
          </Press>
        );
      })}
    </Rail>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      alignItems: "center",
      justifyContent: "center",
      minWidth: 64,
      minHeight: 52,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
