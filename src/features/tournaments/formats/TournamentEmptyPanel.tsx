/*
 * Draws a centred card with a title, and optionally a format's glyph above it and a description
 * below. FormatView fills it with a format's key and words and hands it to the views as `empty`.
 */
import { StyleSheet, View } from "react-native";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type TournamentEmptyPanelProps = {
  /** A format's key, or "trophy". */
  format?: string;
  /**
   * The one part that is required; leaving out `format` or `description` drops that block
   * altogether.
   */
  title: string;
  description?: string;
};

/** What a tournament shows where it has nothing to show yet. */
export function TournamentEmptyPanel({ format, title, description }: TournamentEmptyPanelProps) {
  const { theme } = useTheme();
  return (
    <Card style={styles.panel}>
      {format && (
        <View style={[styles.tile, { backgroundColor: theme.accentTint }]}>
          <FormatGlyph format={format} size={26} color={colorOf(theme, "accent")} />
        </View>
      )}
      <Txt kind="heading" align="center">
        {title}
      </Txt>
      {description && (
        <Txt kind="small" color="textMuted" align="center" style={styles.description}>
          {description}
        </Txt>
      )}
    </Card>
  );
}

/**
 * Created once, outside the component, so nothing here can depend on the theme; the tile gets its
 * tint when it renders.
 */
const styles = StyleSheet.create({
  panel: { alignItems: "center", paddingVertical: space.xxl },
  tile: { padding: space.m, borderRadius: radius.l },
  description: { maxWidth: 320 },
});
