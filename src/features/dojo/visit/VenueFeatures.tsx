/*
 * Lists what the venue offers in a single card, with one row for each entry of a fixed table: an
 * icon in a round badge, then a label above its blurb.
 */
import { StyleSheet, View } from "react-native";
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/**
 * Label and blurb are both plain strings, so the compiler won't notice if they are swapped. The
 * icon is also the key of its row, so two entries must not share one.
 */
const features: readonly (readonly [icon: IconName, label: string, blurb: string])[] = [
  [
    "play.rectangle.fill",
    "Live streaming",
    "Sessions go out live — your best runs end up watchable and shareable.",
  ],
  [
    "gamecontroller.fill",
    "Two maintained LX machines",
    "Fresh pads, calibrated sensors, looked after weekly.",
  ],
  ["sparkles", "Latest Phoenix 2", "Current version, current charts, online profiles."],
  ["music.note", "Corvane customs", "Custom charts you will not find on a public machine."],
  ["cup.and.saucer.fill", "Cooled drinks", "A stocked fridge — hydration is part of the sport."],
  ["calendar", "Regular events", "Tournaments, open days and socials for members and visitors."],
];

/** What the venue has to offer. */
export function VenueFeatures() {
  // The badge's tint follows the theme and is known only while drawing, so it is added beside the
  // fixed styles.
  const { theme } = useTheme();
  return (
    <Card>
      {features.map(([icon, label, blurb]) => (
        <Row key={icon} gap="m">
          <View style={[styles.badge, { backgroundColor: theme.accentTint }]}>
            <IconSymbol name={icon} size={16} color="accent" />
          </View>
          <Column fill>
            <Txt kind="label">{label}</Txt>
            <Txt kind="small" color="textMuted">
              {blurb}
            </Txt>
          </Column>
        </Row>
      ))}
    </Card>
  );
}

/**
 * The icon of 16 is centred in a badge of 32, which leaves 8 on each side.
 */
const styles = StyleSheet.create({
  badge: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
  },
});
