import { StyleSheet, View } from "react-native";
import { colorOf } from "@/ui/colors";
import { FieldFrame } from "@/ui/FieldFrame";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { INSTALLATION_STATUS } from "../labels";

type StatusChoiceProps = {
  value: string;
  onChange: (status: string) => void;
  disabled: boolean;
  error: string | undefined;
};

const labels = { ...INSTALLATION_STATUS, unknown: "Unknown" };

/** Whether a machine can be played. */
export function StatusChoice({ value, onChange, disabled, error }: StatusChoiceProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <FieldFrame
      label="Machine status"
      hint="Removed machines retain their history and can be restored later."
      error={error}
    >
      <View role="radiogroup" aria-label="Machine status" style={styles.group}>
        {Object.entries(labels).map(([status, label]) => {
          const isChosen = status === value;
          return (
            <Press
              key={status}
              role="radio"
              label={label}
              checked={isChosen}
              disabled={disabled}
              onPress={() => onChange(status)}
              style={[styles.status, isChosen && styles.chosen, disabled && styles.off]}
            >
              <IconSymbol
                name={isChosen ? "checkmark.circle.fill" : "circle"}
                size={20}
                color={colorOf(theme, isChosen ? "accent" : "textMuted")}
              />
              <Txt kind="label" style={styles.label}>
                {label}
              </Txt>
            </Press>
          );
        })}
      </View>
    </FieldFrame>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    group: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
    status: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      flexGrow: 1,
      flexBasis: 150,
      minHeight: touchSize,
      paddingHorizontal: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    label: { flexShrink: 1 },
    off: { opacity: 0.5 },
  });
