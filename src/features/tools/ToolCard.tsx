/*
 * Draws one tool as a card that is pressed as a whole: an icon on a tinted tile, three lines of
 * text and a chevron. The caller decides where a press leads.
 */
import { StyleSheet, View } from "react-native";
import type { ToolEntry } from "@/api/records/tools";
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * Keys are the ids of tools as the service sends them. A tool that isn't listed here still gets a
 * card, with a wrench as its icon.
 */
const icons = new Map<string, IconName>([
  ["hypothetical-titles", "trophy.fill"],
  ["pumbility-explained", "function"],
]);

export function ToolCard({ tool, onPress }: { tool: ToolEntry; onPress: () => void }) {
  const { id, name, tagline, description } = tool;
  const styles = useThemedStyles(makeStyles);
  // The card is read out as one link, so its label joins the texts. Missing ones are dropped
  // first: a name "A" and a description "B" without a tagline give "A. B", with no stray full
  // stop.
  return (
    <Card
      role="link"
      label={[name, tagline, description].filter(Boolean).join(". ")}
      onPress={onPress}
      style={styles.card}
    >
      <View style={styles.tile}>
        <IconSymbol name={icons.get(id) ?? "wrench.fill"} size={24} color="accent" />
      </View>
      <Column fill gap="xxs">
        <Txt kind="heading">{name}</Txt>
        <Txt kind="small" weight="600" color="accent">
          {tagline}
        </Txt>
        <Txt kind="small" color="textMuted">
          {description}
        </Txt>
      </Column>
      <IconSymbol name="chevron.right" size={22} color="textDim" />
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: "row",
      alignItems: "center",
    },
    tile: {
      width: 44,
      height: 44,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.m,
      backgroundColor: theme.accentTint,
    },
  });
