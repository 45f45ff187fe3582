/*
 * Draws a red button with a white dot before its text, and `block` gives it more height, a wider
 * gap and another corner and text kind. While `busy` is set, a spinner takes the place of dot and
 * text, and `Press` still gets the label.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type GoLiveButtonProps = {
  label: string;
  /** The main button of a sheet, not one of a bar. */
  block?: boolean;
  busy?: boolean;
  onPress: () => void;
};

/** Red, as the light of a camera that runs. */
export const GoLiveButton = ({ label, block, busy, onPress }: GoLiveButtonProps) => (
  <Press
    label={label}
    busy={busy}
    hitSlop={block ? 0 : 6}
    onPress={onPress}
    style={[styles.button, block && styles.block, busy && styles.busy]}
  >
    {busy ? (
      <ActivityIndicator size="small" color="#ffffff" />
    ) : (
      <>
        <View style={styles.dot} />
        <Txt kind={block ? "label" : "caption"} weight="800" color="#ffffff">
          {label}
        </Txt>
      </>
    )}
  </Press>
);

/**
 * The plain form is at least 32 high, and a `hitSlop` of 6 on each side brings the touch area to
 * 44. `block` comes after `button` in the style array, so it overrides height, gap and radius.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.xs,
    minHeight: 32,
    paddingHorizontal: space.m,
    borderRadius: radius.full,
    backgroundColor: "#dc2626",
  },
  block: { minHeight: touchSize, gap: space.s, borderRadius: radius.m },
  busy: { opacity: 0.6 },
  dot: { width: 7, height: 7, borderRadius: radius.full, backgroundColor: "#ffffff" },
});
