/*
 * Draws one match of a player's history as a card that can be pressed. The outcome, and with it
 * the label and the colours, is seen from that player, and the other side of the match is looked
 * up in the roster as the opponent. The texts are made once and serve both the card and its label,
 * so the two can't differ.
 */
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { type Color, markOf, thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type Outcome, outcomeFor, seriesScore } from "./history";
import { matchTitle, WIN_COLOR } from "./matchResult";

type HistoryCardProps = {
  match: TournamentMatch;
  player: TournamentPlayer;
  players: readonly TournamentPlayer[];
  /**
   * Counts the rungs of the whole tournament, not the player's own: the match whose gauntlet_order
   * equals it is titled as the final.
   */
  totalGauntletMatches: number;
  onPress: () => void;
};

/**
 * A shared win has the border of a win and differs from it in label and pill. As a Record over
 * Outcome, this won't compile if an outcome has no look.
 */
const looks: Record<Outcome, { label: string; color: Color; border: Color }> = {
  win: { label: "WIN", color: WIN_COLOR, border: WIN_COLOR },
  shared: { label: "SHARED", color: "accent", border: WIN_COLOR },
  loss: { label: "LOSS", color: "danger", border: "danger" },
};

export function HistoryCard(props: HistoryCardProps) {
  const { match, player, players, totalGauntletMatches, onPress } = props;
  const { theme } = useTheme();
  const { label, color, border } = looks[outcomeFor(player.id, match)];
  const { player1_id, player2_id } = match;
  // Whoever isn't player1 is taken for player2, so the match must be one that the player took part
  // in. matchesPlayedBy sees to that for the history sheet.
  const opponentId = isSameId(player1_id, player.id) ? player2_id : player1_id;
  const opponent = players.find(({ id }) => isSameId(id, opponentId));
  const title = matchTitle(match, totalGauntletMatches, "Gauntlet");
  // Empty for a rung of the gauntlet or when no wins were recorded; the label then leaves it out.
  const series = seriesScore(match);
  const charts = plural(match.played_songs?.length, "song");
  const versus = `vs ${opponent?.name || "Unknown"}`;
  return (
    <Card
      small
      label={[label, title, versus, series, charts].filter(Boolean).join(", ")}
      onPress={onPress}
      style={[styles.card, { borderColor: thin(markOf(theme, border).ink, 0.45) }]}
    >
      <Row gap="s">
        <Pill color={color}>{label}</Pill>
        <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.fill}>
          {title}
        </Txt>
        <Txt kind="heading" weight="800" tabular>
          {series}
        </Txt>
      </Row>
      <Row gap="s">
        <Txt kind="heading" numberOfLines={1} style={styles.fill}>
          {versus}
        </Txt>
        <Txt kind="small" color="textMuted">
          {charts}
        </Txt>
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.xs },
  fill: { flex: 1 },
});
