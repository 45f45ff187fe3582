import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { ModeFilter, ReleaseFilter } from "./library";

const releases: { value: ReleaseFilter; label: string; spoken: string }[] = [
  { value: "all", label: "All songs", spoken: "All songs" },
  { value: "phoenix2", label: "Phoenix 2", spoken: "Phoenix 2 songs" },
];

const modes: { value: ModeFilter; label: string; spoken: string; color?: string }[] = [
  { value: "", label: "All", spoken: "All modes" },
  { value: "Single", label: "S", spoken: "Singles only", color: "#C72C4D" },
  { value: "Double", label: "D", spoken: "Doubles only", color: "#0E8F50" },
  { value: "CoOp", label: "C", spoken: "Co-op only", color: "#087A91" },
];

type ReleaseFilterControlProps = {
  value: ReleaseFilter;
  onChange: (value: ReleaseFilter) => void;
  modeValue: ModeFilter;
  onModeChange: (value: ModeFilter) => void;
};

export function ReleaseFilterControl(props: ReleaseFilterControlProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.row}>
      <View role="tablist" style={styles.releases}>
        {releases.map(({ value, label, spoken }) => {
          const selected = value === props.value;
          return (
            <Press
              key={value}
              role="tab"
              label={spoken}
              selected={selected}
              dim={0.75}
              hitSlop={{ top: 5, bottom: 5 }}
              onPress={() => selected || props.onChange(value)}
              style={[styles.release, selected && { backgroundColor: theme.accent }]}
            >
              <Txt kind="small" weight="700" color={selected ? "textOnAccent" : "textMuted"}>
                {label}
              </Txt>
            </Press>
          );
        })}
      </View>
      <View role="tablist" style={styles.modes}>
        {modes.map(({ value, label, spoken, color }) => {
          const selected = value === props.modeValue;
          const fill = color ?? theme.accent;
          return (
            <Press
              key={value}
              role="tab"
              label={spoken}
              selected={selected}
              dim={0.75}
              hitSlop={{ top: 4, bottom: 4 }}
              onPress={() => selected || props.onModeChange(value)}
              style={[styles.mode, selected && { backgroundColor: fill, borderColor: fill }]}
            >
              <Txt
                kind="small"
                weight="800"
                color={selected ? "#ffffff" : "textDim"}
                style={selected && styles.onColor}
              >
                {label}
              </Txt>
            </Press>
          );
        })}
      </View>
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      flexWrap: "wrap",
      alignItems: "center",
      justifyContent: "space-between",
      gap: space.s,
    },
    releases: {
      flexDirection: "row",
      padding: 3,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    release: {
      minHeight: 34,
      justifyContent: "center",
      paddingHorizontal: space.m,
      borderRadius: radius.s + 1,
    },
    modes: { flexDirection: "row", gap: space.xs + 2 },
    mode: {
      minWidth: 36,
      height: 36,
      alignItems: "center",
      justifyContent: "center",
      paddingHorizontal: space.s,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
    },
    // The accent can be almost as bright as the label.
    onColor: {
      textShadowColor: "rgba(0,0,0,0.65)",
      textShadowOffset: { width: 0, height: 0 },
      textShadowRadius: 3,
    },
  });
