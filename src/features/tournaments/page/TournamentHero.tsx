/*
 * Draws the card at the head of a tournament's page: picture, name and status, then a line of
 * details, then progress and whatever the page puts inside. Both kinds of tournament page use it
 * and differ in what they pass: one adds buttons and a timeline, the other its own words for the
 * status. Parts without content are left out along with their divider.
 */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { Tournament } from "@/api/records/tournaments";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { primaryFormatKey } from "@/kit/tournament/formats";
import { Card } from "@/ui/Card";
import { rowWords } from "@/ui/ItemRow";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { formatSummary } from "../formatSummary";
import { StatusPill } from "../StatusPill";
import { formatTournamentDate } from "../status";
import { TournamentPicture } from "../TournamentPicture";

type TournamentHeroProps = {
  tournament: Tournament;
  /** In place of the status in words. */
  statusLabel?: string;
  /** Short lines about how far it is. */
  stats?: readonly string[];
  /** Below the status: buttons. */
  action?: ReactNode;
  /** Below everything else. */
  children?: ReactNode;
};

export function TournamentHero(props: TournamentHeroProps) {
  // The default covers stats that the page can't count yet. Each line also serves as its React
  // key, so no two may be equal.
  const { tournament, statusLabel, stats = [], action, children } = props;
  const { phase, date, location } = tournament;
  const { theme } = useTheme();
  // The width set aside for the buttons grows with the reader's text size but never shrinks: 98 at
  // a scale of 1 or less, 147 at 1.5.
  const { fontScale } = useWindowDimensions();
  // Beside the name it is as narrow as its widest button. Where there is no room, it becomes a row below.
  const column = { flexGrow: 1, flexShrink: 1, flexBasis: 98 * Math.max(1, fontScale) };
  // Any phase besides these two counts as live, so a new kind of phase would as well.
  const isLive = phase !== "SETUP" && phase !== "COMPLETED";
  // Missing parts are dropped before joining, so that no separator is left over without a date or
  // a place.
  const details = [formatSummary(tournament), formatTournamentDate(date), location];
  return (
    <Card>
      <Row gap="m" align="flex-start" wrap>
        <TournamentPicture tournament={tournament} size={56} />
        <Column gap="xs" style={styles.words}>
          <Txt kind="title" role="heading" numberOfLines={2}>
            {tournament.name || "Untitled tournament"}
          </Txt>
        </Column>
        <Row gap="s" wrap justify="flex-end" style={action ? column : styles.pill}>
          <StatusPill phase={phase} label={statusLabel} live={isLive} />
          {action}
        </Row>
      </Row>
      <Row gap="xs" align="flex-start">
        <View style={styles.glyph}>
          <FormatGlyph format={primaryFormatKey(tournament)} size={13} color={theme.textMuted} />
        </View>
        <Txt kind="small" color="textMuted" numberOfLines={3} style={styles.details}>
          {details.filter(Boolean).join(" · ")}
        </Txt>
      </Row>
      {stats.length > 0 && (
        <>
          <Rule />
          <Row wrap style={styles.stats}>
            {stats.map((stat) => (
              <Txt key={stat} kind="small" weight="600" tabular>
                {stat}
              </Txt>
            ))}
          </Row>
        </>
      )}
      {children}
    </Card>
  );
}

/**
 * The first row wraps by these bases: 56 for the picture, 130 for the words and at least 98 for
 * the buttons, plus the gaps. If they don't fit, the buttons move to a row of their own and grow
 * to fill it. Side by side, the words take 99 parts of the spare width to the buttons' one, which
 * keeps the button column narrow. Without buttons, the automatic margin pushes the status pill to
 * the right edge.
 */
const styles = StyleSheet.create({
  words: { ...rowWords, flexGrow: 99, flexBasis: 130 },
  glyph: { paddingTop: space.xxs + 1 },
  details: { flex: 1 },
  pill: { marginLeft: "auto" },
  stats: { columnGap: space.l, rowGap: space.xs },
});
