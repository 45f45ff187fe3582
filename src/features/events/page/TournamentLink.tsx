/*
 * Draws a card that leads from an event to its tournament, or nothing when the event has none. The
 * whole card is the link, with its own label for screen readers.
 */
import { StyleSheet, View } from "react-native";
import type { CommunityEvent } from "@/api/records/events";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** To the tournament that is played on the night, if there is one. */
export function TournamentLink({ event }: { event: CommunityEvent }) {
  // Has to stay above the early return: hooks must run in the same order on each render, and an
  // event may gain or lose its tournament between two of them.
  const { theme } = useTheme();
  // The title only picks the wording: "Friday Team Battle" gives "Open team battle" in whatever
  // case it is written, and any other or missing title "Open tournament".
  const { tournament_id: tournament, title } = event;
  if (!tournament) return null;
  return (
    <Card
      role="link"
      label="Open live tournament"
      onPress={() => openPath(links.tournament(tournament))}
    >
      <Row gap="l">
        <View style={[styles.mark, { backgroundColor: theme.accent }]}>
          <Txt kind="heading" weight="800" color="textOnAccent" maxFontSizeMultiplier={1.2}>
            VS
          </Txt>
        </View>
        <Column fill gap="xxs">
          <Txt kind="eyebrow" color="accent">
            LIVE ENGINE
          </Txt>
          <Txt kind="heading">
            {/team battle/i.test(title ?? "") ? "Open team battle" : "Open tournament"}
          </Txt>
          <Txt kind="small" color="textMuted">
            Draws, sealed picks and results on the night
          </Txt>
        </Column>
        <IconSymbol name="chevron.right" size={18} color="textDim" />
      </Row>
    </Card>
  );
}

/**
 * Fixed at 44 square, which is why the "VS" inside may grow with the system's text size only up to
 * 1.2 times.
 */
const styles = StyleSheet.create({
  mark: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
    transform: [{ rotate: "-6deg" }],
  },
});
