import { StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";

type ReplayButtonProps = {
  label: string;
  onPress: () => void;
  /** The label is for screen readers only. */
  iconOnly?: boolean;
};

export function ReplayButton({ label, onPress, iconOnly }: ReplayButtonProps) {
  const ink = useColor();
  return (
    <Press label={label} onPress={onPress} style={styles.button}>
      <IconSymbol name="play.rectangle.fill" size={20} color={ink("sky")} />
      {!iconOnly && (
        <Txt kind="eyebrow" color="textMuted">
          {label}
        </Txt>
      )}
    </Press>
  );
}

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
