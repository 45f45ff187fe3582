import { ScrollView, StyleSheet, View } from "react-native";
import { Press } from "./Press";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type SegmentOption<T extends string> = {
  value: T;
  label: string;
  accessibilityLabel?: string;
};

type SegmentsProps<T extends string> = {
  options: readonly SegmentOption<T>[];
  value: T;
  onChange: (value: T) => void;
  look?: "fill" | "underline";
  /** For more than fit side by side. */
  scroll?: boolean;
};

/** A few views of the same thing, of which one is shown. */
export function Segments<T extends string>(props: SegmentsProps<T>) {
  const { options, value, onChange, look = "fill", scroll } = props;
  const styles = useThemedStyles(makeStyles);
  const filled = look === "fill";
  const row = (
    <View role="tablist" style={filled ? styles.track : styles.line}>
      {options.map((option) => {
        const active = option.value === value;
        return (
          <Press
            key={option.value}
            role="tab"
            label={option.accessibilityLabel ?? option.label}
            selected={active}
            onPress={() => onChange(option.value)}
            style={[
              styles.segment,
              !scroll && styles.equal,
              active && (filled ? styles.raised : styles.underlined),
            ]}
          >
            <Txt
              kind="small"
              weight="700"
              numberOfLines={1}
              color={active ? (filled ? "text" : "accent") : "textMuted"}
            >
              {option.label}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
  if (!scroll) return row;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.scroll}>
      {row}
    </ScrollView>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    scroll: { flexGrow: 0 },
    track: {
      flexDirection: "row",
      padding: space.xxs + 1,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    line: { flexDirection: "row", borderBottomWidth: 1, borderBottomColor: theme.border },
    segment: {
      minHeight: 40,
      alignItems: "center",
      justifyContent: "center",
      paddingHorizontal: space.m,
      borderRadius: radius.s + 1,
    },
    equal: { flex: 1, minWidth: 0, paddingHorizontal: space.xs },
    raised: { backgroundColor: theme.card, boxShadow: "0 1px 3px rgba(0,0,0,0.25)" },
    underlined: { borderBottomWidth: 2, borderBottomColor: theme.accent, borderRadius: 0 },
  });
