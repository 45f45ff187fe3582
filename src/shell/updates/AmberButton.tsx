/*
 * Draws the button for the current step of an update. `onPress` alone decides its state: without
 * it the button is disabled and drawn at half opacity, while the label stays readable as a notice.
 */
import { StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { amber } from "./amber";

/** The next step of an update. Without `onPress` it only shows the progress. */
export function AmberButton({ label, onPress }: { label: string; onPress?: () => void }) {
  return (
    <Press
      label={label}
      onPress={onPress}
      disabled={!onPress}
      style={[styles.button, !onPress && styles.off]}
    >
      <Txt kind="label" weight="700" color={amber.text} align="center" numberOfLines={2}>
        {label}
      </Txt>
    </Press>
  );
}

/**
 * `minHeight` instead of a fixed height lets a label of two lines make the button taller.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: touchSize,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: amber.strong,
  },
  off: { opacity: 0.5 },
});
