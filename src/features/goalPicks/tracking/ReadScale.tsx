/*
 * Draws one pressable step for each entry of READ_SCALE and reports the new choice through
 * onChange. It keeps no selection of its own: the highlight follows the rating that comes back
 * from the parent, so a press shows only once the parent has taken it over.
 */
import { StyleSheet } from "react-native";
import { markOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { READ_SCALE } from "../picks";

type ReadScaleProps = { rating: number | null; onChange: (rating: number | null) => void };

/** Five steps from doable to not yet. The chosen one is given up by pressing it again. */
export function ReadScale({ rating, onChange }: ReadScaleProps) {
  const { theme } = useTheme();
  return (
    <Row gap="xs">
      {READ_SCALE.map(({ value, label, tint: color }) => {
        // The comparison is strict. With a rating of null no numbered step is selected, and a
        // press on one then sends its value instead of null.
        const selected = value === rating;
        // The entry's own tint is renamed to color above, because markOf returns another tint: the
        // background that only the selected step gets.
        const { ink, tint } = markOf(theme, color);
        return (
          <Press
            key={value}
            selected={selected}
            label={label}
            onPress={() => onChange(selected ? null : value)}
            style={[
              styles.step,
              { borderColor: theme.border },
              selected && { borderColor: ink, backgroundColor: tint },
            ]}
          >
            <Txt kind="heading" weight="800" color={ink} tabular>
              {value}
            </Txt>
            <Txt
              kind="caption"
              weight="700"
              color={selected ? ink : "textMuted"}
              numberOfLines={1}
              adjustsFontSizeToFit
              maxFontSizeMultiplier={1.2}
            >
              {label}
            </Txt>
          </Press>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  step: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: touchSize,
    paddingVertical: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
  },
});
