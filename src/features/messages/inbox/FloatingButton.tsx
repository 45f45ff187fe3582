/*
 * Places an icon button at the lower right of its parent, clear of the system's bars. It takes no
 * room in the layout, so the caller picks the height above the bar and leaves space at the end of
 * the list beneath.
 */
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { IconName } from "@/ui/glyphs";
import { IconButton } from "@/ui/IconButton";
import { useTheme } from "@/ui/theme";

/**
 * Buttons that share a page need different heights. With a box of 52, one at 24 reaches up to 76,
 * and one at 88 starts 12 above it.
 */
type FloatingButtonProps = {
  icon: IconName;
  label: string;
  /** Above the system's bar. */
  bottom: number;
  /** The page's main action is filled with the accent. */
  isMain?: boolean;
  onPress: () => void;
};

/** A round button over a list. */
export function FloatingButton({ icon, label, bottom, isMain, onPress }: FloatingButtonProps) {
  const { theme } = useTheme();
  // Added to the offsets below: an inset of 34 and a bottom of 24 put the button 58 above the
  // edge.
  const insets = useSafeAreaInsets();
  return (
    <IconButton
      icon={icon}
      label={label}
      box={52}
      color={isMain ? "textOnAccent" : "text"}
      onPress={onPress}
      style={[
        styles.button,
        {
          bottom: insets.bottom + bottom,
          right: insets.right + 20,
          borderColor: isMain ? theme.accent : theme.borderStrong,
          backgroundColor: isMain ? theme.accent : theme.card,
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  button: { position: "absolute", borderWidth: 1, boxShadow: "0 4px 12px rgba(0,0,0,0.3)" },
});
