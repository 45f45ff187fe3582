/*
 * Draws a small tinted chip that shows a chart's mode as one letter, followed by its level. The
 * mode selects a letter and a colour from a table, and the theme then turns that colour into the
 * ink shared by text, border and background.
 */
import { View } from "react-native";
import type { TavoroChartStats } from "@/api/records/songPlays";
import { inkOf, thin } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type Look = readonly [letter: string, color: `#${string}`];

/**
 * The keys must equal the mode strings exactly, capitals included: "CoOp" is found, "coop" falls
 * through to the grey look.
 */
const looks = new Map<string | undefined, Look>([
  ["Single", ["S", "#ef4444"]],
  ["Double", ["D", "#10b981"]],
  ["CoOp", ["C", "#f59e0b"]],
]);
/**
 * A mode outside the table, or none, also gets "C", so only the grey sets it apart from CoOp.
 */
const otherLook: Look = ["C", "#94a3b8"];

/** "S18" in the colour of its mode. */
export function LevelChip({ mode, level }: Pick<TavoroChartStats, "mode" | "level">) {
  const { theme } = useTheme();
  const [letter, color] = looks.get(mode) ?? otherLook;
  const ink = inkOf(theme, color);
  return (
    <View
      style={{
        minWidth: 44,
        alignItems: "center",
        paddingHorizontal: space.xs,
        paddingVertical: space.xxs,
        borderRadius: radius.s,
        borderWidth: 1,
        borderColor: thin(ink, 0.4),
        backgroundColor: thin(ink, 0.12),
      }}
    >
      <Txt kind="label" weight="900" color={ink} tabular>
        {letter}
        {level}
      </Txt>
    </View>
  );
}
