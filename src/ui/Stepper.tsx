import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { clamp } from "@/lib/numbers";
import { Press } from "./Press";
import { Row } from "./Row";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type StepperProps = {
  label: string;
  value: number;
  onChange: (value: number) => void;
  min: number;
  max: number;
  step?: number;
  format?: (value: number) => string;
  disabled?: boolean;
  /** The label above, for steppers that stand side by side. */
  stacked?: boolean;
  /** What the buttons say to a screen reader, in place of "Decrease" and "Increase" with the label. */
  lowerLabel?: string;
  raiseLabel?: string;
};

/** A number between two buttons that change it by one step, and go on as long as they are held. */
export function Stepper(props: StepperProps) {
  const { label, value, onChange, min, max, step = 1, format = String, disabled, stacked } = props;
  const styles = useThemedStyles(makeStyles);
  // Rounded, as 0.7 + 0.1 is a little less than 0.8.
  const moveBy = (way: number) => onChange(clamp(Math.round((value + way) * 100) / 100, min, max));
  return (
    <View style={stacked ? styles.stacked : styles.row}>
      <Txt
        kind={stacked ? "small" : "label"}
        color={stacked ? "textMuted" : "text"}
        style={!stacked && styles.label}
      >
        {label}
      </Txt>
      <Row gap="xs">
        <StepButton
          sign="−"
          label={props.lowerLabel ?? `Decrease ${label}`}
          disabled={disabled || value <= min}
          onPress={() => moveBy(-step)}
        />
        <Txt
          kind="label"
          weight="800"
          align="center"
          tabular
          aria-live="polite"
          style={styles.value}
        >
          {format(value)}
        </Txt>
        <StepButton
          sign="+"
          label={props.raiseLabel ?? `Increase ${label}`}
          disabled={disabled || value >= max}
          onPress={() => moveBy(step)}
        />
      </Row>
    </View>
  );
}

type StepButtonProps = { sign: string; label: string; disabled: boolean; onPress: () => void };

function StepButton({ sign, label, disabled, onPress }: StepButtonProps) {
  const styles = useThemedStyles(makeStyles);
  const [isHeld, setHeld] = useState(false);
  const hasStepped = useRef(false);
  useEffect(() => {
    if (!isHeld || disabled) return;
    // Each step brings a new `onPress`, and with it the next one.
    const timer = setTimeout(
      () => {
        hasStepped.current = true;
        onPress();
      },
      hasStepped.current ? 70 : 400,
    );
    return () => clearTimeout(timer);
  }, [isHeld, disabled, onPress]);
  return (
    <Press
      label={label}
      disabled={disabled}
      onPressIn={() => {
        hasStepped.current = false;
        setHeld(true);
      }}
      onPressOut={() => setHeld(false)}
      onPress={() => {
        if (!hasStepped.current) onPress();
        // A screen reader's next press comes without `onPressIn`.
        hasStepped.current = false;
      }}
      dim={0.6}
      hitSlop={(touchSize - buttonSize) / 2}
      style={[styles.button, disabled && styles.off]}
    >
      <Txt kind="heading" allowFontScaling={false}>
        {sign}
      </Txt>
    </Press>
  );
}

const buttonSize = 36;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
    stacked: { gap: space.xs, alignItems: "flex-start" },
    label: { flex: 1 },
    value: { minWidth: 64 },
    button: {
      width: buttonSize,
      height: buttonSize,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
      // Or the browser selects the sign while it is held.
      userSelect: "none",
    },
    off: { opacity: 0.3 },
  });
