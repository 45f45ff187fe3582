import { StyleSheet, Text, View } from "react-native";
import { Picture } from "@/platform/Picture";
import { resolveJacketSource } from "./jackets";
import { LevelLabel } from "./LevelLabel";
import { getBadgeLabel, modeGradient, spokenChart } from "./modes";

const sizes = {
  xs: { width: 56, height: 32, badge: 14, font: 8, corner: 6 },
  sm: { width: 90, height: 52, badge: 20, font: 11, corner: 7 },
  md: { width: 112, height: 64, badge: 24, font: 13, corner: 8 },
  wide: { width: 144, height: 84, badge: 28, font: 15, corner: 10 },
};

export type ChartJacketProps = {
  jacketUrl?: string | null;
  mode?: string | null;
  level?: number | string | null;
  size?: keyof typeof sizes;
  withBadge?: boolean;
  /** Mode and level are said beside it. */
  isSilent?: boolean;
  /** Stands in for a missing picture. */
  fallback?: string;
  /** On a dark ground in every theme. */
  fallbackColor?: string;
};

/** A chart as its song's picture, with mode and level on a badge at the corner. */
export function ChartJacket(props: ChartJacketProps) {
  const { jacketUrl, mode, level, size = "sm", withBadge = true, fallback, fallbackColor } = props;
  const { isSilent } = props;
  const { width, height, badge, font, corner } = sizes[size] ?? sizes.sm;
  const source = resolveJacketSource(jacketUrl);
  const label = getBadgeLabel(mode, level);
  const rounded = { borderRadius: corner };
  return (
    <View style={[styles.frame, !source && styles.empty, rounded, { width, height }]}>
      {source ? (
        <Picture source={source} style={{ ...styles.picture, ...rounded }} />
      ) : (
        <Text
          aria-hidden
          numberOfLines={1}
          style={[
            styles.fallback,
            { fontSize: font + 2 },
            fallbackColor && { color: fallbackColor },
          ]}
        >
          {fallback || "?"}
        </Text>
      )}
      {withBadge && (
        <View
          style={[
            styles.badge,
            {
              width: badge,
              height: badge,
              borderRadius: badge / 2,
              backgroundImage: `linear-gradient(${modeGradient(mode).join()})`,
            },
          ]}
        >
          {/* A circle is too narrow for the three letters of "UCS". */}
          <LevelLabel
            label={label}
            spoken={isSilent ? "" : spokenChart(mode, level)}
            fontSize={label.length > 2 ? font * 0.6 : font}
          />
        </View>
      )}
    </View>
  );
}

/** How far the badge hangs over the corner. Positions start inside the frame's border. */
const overhang = -3 - StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  frame: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "rgba(255,255,255,0.08)",
    backgroundColor: "#08101c",
  },
  empty: { backgroundColor: "#101a2c" },
  picture: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  fallback: { color: "#475569", fontWeight: "900" },
  badge: {
    position: "absolute",
    right: overhang,
    bottom: overhang,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.4)",
    boxShadow: "0 2px 4px rgba(0,0,0,0.4)",
  },
});
