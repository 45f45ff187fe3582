/*
 * Draws a tinted row that opens the titles tab of the player's PIUGAME account page. It takes no
 * props and doesn't check whose profile is on screen: TitlesTab mounts it only when `isOwn` is
 * set, and that condition has to stay with the caller.
 */
import { StyleSheet } from "react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";

/** To the titles that the score site keeps, which only their owner can see. */
export function SiteTitlesLink() {
  const { theme } = useTheme();
  const ink = useColor()("accent");
  return (
    <Press
      role="link"
      onPress={() => openPath(links.piugameAccount({ tab: "titles" }))}
      style={[styles.row, { backgroundColor: theme.accentTint }]}
    >
      <Txt kind="small" weight="700" color="accent" style={{ flex: 1 }}>
        All titles, requirements & progress on PIUGAME
      </Txt>
      <IconSymbol name="chevron.right" size={16} color={ink} />
    </Press>
  );
}

/**
 * A minimum height rather than a fixed one lets the row grow when the label wraps, for instance
 * with a large system font.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.m,
  },
});
