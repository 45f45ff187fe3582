/*
 * Draws the choice of having no backdrop, as a row that is marked when it is the present one. The
 * gallery sets `chosen` when nothing is selected and answers the press by calling `onPick` without
 * a picture.
 */
import { StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";

/**
 * Used both as the spoken label and as the visible text.
 */
const label = "No backdrop — plain profile";

type NoBackdropProps = { chosen: boolean; onPress: () => void };

export function NoBackdrop({ chosen, onPress }: NoBackdropProps) {
  const { theme } = useTheme();
  // One colour for the icon, the text and, when chosen, the border.
  const ink = useColor()(chosen ? "accent" : "text");
  return (
    <Press
      label={label}
      selected={chosen}
      onPress={onPress}
      style={[
        styles.row,
        chosen
          ? { borderColor: ink, backgroundColor: theme.accentTint }
          : { borderColor: theme.border, backgroundColor: theme.surfaceMuted },
      ]}
    >
      <IconSymbol name={chosen ? "checkmark.circle.fill" : "circle"} size={20} color={ink} />
      <Txt kind="label" color={ink}>
        {label}
      </Txt>
    </Press>
  );
}

/**
 * The border is equally wide in both states, so choosing the row recolours it without shifting its
 * content.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    borderWidth: 1,
  },
});
