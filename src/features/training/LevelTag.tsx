/*
 * Shows a chart's level as short text in its mode's colour, fitted to the theme, with spoken words
 * for screen readers.
 */
import { spokenChart } from "@/kit/chart/modes";
import { levelTag, MODE_COLORS } from "@/kit/plan/vocabulary";
import { markOf } from "@/ui/colors";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** A chart's level in the colour of its mode. */
export function LevelTag({ mode, level }: { mode: string; level: number }) {
  const { theme } = useTheme();
  // Just the exact text "Double" gets the doubles colour; other modes take that of singles.
  const color = MODE_COLORS[mode === "Double" ? "double" : "single"];
  return (
    <Txt
      {...described(spokenChart(mode, level))}
      kind="label"
      weight="800"
      tabular
      color={markOf(theme, color).ink}
    >
      {levelTag(mode, level)}
    </Txt>
  );
}
