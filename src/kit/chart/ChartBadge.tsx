import { StyleSheet, View } from "react-native";
import { LevelLabel } from "./LevelLabel";
import { getBadgeLabel, getModeBadgeLabel, modeGradient, spokenChart } from "./modes";

const sizes = {
  xs: { height: 18, font: 8 },
  sm: { height: 22, font: 10 },
  md: { height: 28, font: 12 },
};

type ChartBadgeProps = {
  mode?: string | null;
  level?: number | string | null;
  size?: keyof typeof sizes;
  /** "S20" in place of "20", where charts of several modes stand side by side. */
  withMode?: boolean;
};

/** Names a chart in a list: the colour tells its mode, the label its level. */
export function ChartBadge({ mode, level, size = "sm", withMode }: ChartBadgeProps) {
  const { height, font } = sizes[size];
  return (
    <View
      style={[
        styles.pill,
        {
          height,
          width: height + 14,
          borderRadius: height / 2,
          backgroundImage: `linear-gradient(${modeGradient(mode).join()})`,
        },
      ]}
    >
      <LevelLabel
        label={withMode ? getModeBadgeLabel(mode, level) : getBadgeLabel(mode, level)}
        spoken={spokenChart(mode, level)}
        fontSize={font}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.4)",
    boxShadow: "0 2px 4px rgba(0,0,0,0.35)",
  },
});
