/*
 * Draws a card with the mode's label, the level and a fixed caption in one centred row that wraps
 * when it gets too narrow. The label's colour comes from `TIER_MODES` and goes through `inkOf`
 * together with the current theme. A level that isn't known yet is drawn as a dash.
 */
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { TIER_MODES, type TierMode } from "../modes";

type CaptureHeaderProps = { mode: TierMode; level: number | undefined };

/** The title of a shared picture. */
export function CaptureHeader({ mode, level }: CaptureHeaderProps) {
  const { theme } = useTheme();
  const { label, color } = TIER_MODES[mode];
  return (
    <Card padded={false} style={styles.card}>
      <Txt kind="heading" weight="800" color={inkOf(theme, color)}>
        {label}
      </Txt>
      <Txt kind="display" weight="900" tabular>
        {level ?? "—"}
      </Txt>
      <Txt kind="small" weight="700" color="textMuted" style={styles.capitals}>
        · Tier breakdown
      </Txt>
    </Card>
  );
}

/**
 * `columnGap` sets the three texts apart only sideways, so wrapped lines get no extra space
 * between them.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    columnGap: space.s,
    padding: space.m,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.m,
  },
  capitals: { textTransform: "uppercase" },
});
