/*
 * A button with a play symbol that leads to a replay, with or without its words.
 */
import { StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ReplayButtonProps = {
  label: string;
  onPress: () => void;
  /** The label is for screen readers only. */
  iconOnly?: boolean;
};

/**
 * The label goes to `Press` in either form, so the button keeps its name for screen readers when
 * `iconOnly` hides the text.
 */
export function ReplayButton({ label, onPress, iconOnly }: ReplayButtonProps) {
  return (
    <Press label={label} onPress={onPress} style={styles.button}>
      <IconSymbol name="play.rectangle.fill" size={20} color="sky" />
      {!iconOnly && (
        <Txt kind="eyebrow" color="textMuted">
          {label}
        </Txt>
      )}
    </Press>
  );
}

/**
 * The automatic left margin pushes the button to the far end of a row.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.xs,
    minWidth: touchSize,
    minHeight: touchSize,
    marginLeft: "auto",
  },
});
