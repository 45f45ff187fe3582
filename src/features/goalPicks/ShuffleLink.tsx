import { StyleSheet } from "react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { colorOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** To the chart randomizer, for those who want no advice. */
export function ShuffleLink() {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Press role="link" onPress={() => openPath(links.chartRandomizer())} style={styles.row}>
      <IconSymbol name="arrow.triangle.2.circlepath" color={colorOf(theme, "accent")} />
      <Column fill>
        <Txt kind="label">Want a pure shuffle?</Txt>
        <Txt kind="caption" color="textMuted">
          Draw by mode and level, with no repeats.
        </Txt>
      </Column>
      <IconSymbol name="chevron.right" size={18} color={theme.textDim} />
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      paddingHorizontal: space.m,
      paddingVertical: space.s,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
  });
