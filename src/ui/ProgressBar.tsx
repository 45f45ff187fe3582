import { View } from "react-native";
import { clamp } from "@/lib/numbers";
import { radius } from "./scale";
import { useTheme } from "./theme";

type ProgressBarProps = {
  /** From 0 to 1. */
  value: number;
  color?: string;
  height?: number;
  label?: string;
};

export function ProgressBar({ value, color, height = 8, label }: ProgressBarProps) {
  const { theme } = useTheme();
  const percent = Math.round(clamp(value || 0, 0, 1) * 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={{
        height,
        borderRadius: radius.full,
        backgroundColor: theme.surfaceMuted,
        overflow: "hidden",
      }}
    >
      <View
        style={{
          width: `${percent}%`,
          height,
          borderRadius: radius.full,
          backgroundColor: color ?? theme.accent,
        }}
      />
    </View>
  );
}
