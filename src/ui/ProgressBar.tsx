import { View } from "react-native";
import { clamp } from "@/lib/numbers";
import { radius } from "./scale";
import { useTheme } from "./theme";

type ProgressBarProps = {
  value: number;
  /** The value of a full bar. */
  max?: number;
  color?: string;
  height?: number;
  /** Without one, screen readers pass over the bar: its figure stands beside it. */
  label?: string;
  /** The value in words, for screen readers. */
  valueText?: string;
};

export function ProgressBar({ value, max = 1, color, height = 8, ...spoken }: ProgressBarProps) {
  const { theme } = useTheme();
  const share = max > 0 ? clamp(value / max || 0, 0, 1) : 0;
  return (
    <View
      role="progressbar"
      aria-hidden={spoken.label === undefined}
      aria-label={spoken.label}
      aria-valuemin={0}
      // Android cuts fractions off: half of 1 would be said as 0 percent.
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      aria-valuetext={spoken.valueText}
      style={{
        height,
        borderRadius: radius.full,
        backgroundColor: theme.surfaceMuted,
        overflow: "hidden",
      }}
    >
      <View
        style={{
          width: `${Math.round(share * 1000) / 10}%`,
          height,
          borderRadius: radius.full,
          backgroundColor: color ?? theme.accent,
        }}
      />
    </View>
  );
}
