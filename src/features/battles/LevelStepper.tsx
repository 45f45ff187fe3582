/*
 * Shows a level between a minus and a plus button that move it by one. It holds no state: a press
 * sends the new level to onChange, and the number changes only when the parent passes it back as
 * value. Both buttons come from one helper, which receives the sign, the spoken verb, the step and
 * whether the end of the range is reached.
 */
import { StyleSheet } from "react-native";
import { highestLevel, lowestLevel } from "@/kit/contests/levels";
import { clamp } from "@/lib/numbers";
import type { Color } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type LevelStepperProps = {
  /** Shown above. Its buttons are called "Lower" and "Raise" with it. */
  label?: string;
  value: number;
  onChange: (level: number) => void;
  /**
   * Both bounds are included, and without them the limits shared by all contests apply.
   */
  min?: number;
  max?: number;
  /**
   * Blocks both buttons, wherever the value stands.
   */
  disabled?: boolean;
  /** Before the number, such as "LV". */
  unit?: string;
  color?: Color;
};

/** A chart's level between two buttons that wet fingers hit. */
export function LevelStepper(props: LevelStepperProps) {
  const { label, value, onChange, min = lowestLevel, max = highestLevel, disabled, unit } = props;
  const styles = useThemedStyles(makeStyles);
  // Makes the spoken names: a label "Minimum" gives "Lower minimum", and no label gives "Lower
  // level".
  const name = (label ?? "level").toLowerCase();
  // The clamp matters when the value lies outside the bounds, as after a parent has narrowed them.
  // With a maximum of 20 and a value of 23, Raise is off and Lower would give 22, but the clamp
  // brings it straight to 20.
  const step = (sign: string, verb: string, by: number, isEnd: boolean) => (
    <Press
      label={`${verb} ${name}`}
      disabled={disabled || isEnd}
      onPress={() => onChange(clamp(value + by, min, max))}
      style={[styles.button, (disabled || isEnd) && styles.off]}
    >
      <Txt kind="title" allowFontScaling={false}>
        {sign}
      </Txt>
    </Press>
  );
  // The polite live region lets a screen reader announce the new number after a press, without
  // interrupting what it is saying.
  return (
    <Column fill gap="xs">
      {label && (
        <Txt kind="eyebrow" color="textDim">
          {label}
        </Txt>
      )}
      <Row style={styles.bar}>
        {step("−", "Lower", -1, value <= min)}
        <Row gap="xs" align="baseline" justify="center" fill aria-live="polite">
          {unit && (
            <Txt kind="small" weight="700" color="textMuted">
              {unit}
            </Txt>
          )}
          <Txt kind="title" color={props.color} tabular maxFontSizeMultiplier={1.3}>
            {value}
          </Txt>
        </Row>
        {step("+", "Raise", 1, value >= max)}
      </Row>
    </Column>
  );
}

/**
 * The buttons have a fixed size, so their signs don't grow with the system's font setting.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    button: { width: 56, height: 52, alignItems: "center", justifyContent: "center" },
    off: { opacity: 0.3 },
  });
