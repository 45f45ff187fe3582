/*
 * Draws a standings table in a card: one heading row, then a pressable row for each placing in the
 * order it was handed over. Ranks are shown as given, so sorting and numbering must be done
 * beforehand, as placings.ts does. The variant switches the heading and the right column between a
 * won-lost record and a result in words. A press hands the whole placing back to the caller, which
 * decides where it leads.
 */
import { StyleSheet } from "react-native";
import type { TournamentPlacing } from "@/api/records/tournaments";
import { rankColor } from "@/kit/people/rankColor";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Press } from "@/ui/Press";
import { listRow, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type StandingsPanelProps = {
  title: string;
  placings: readonly TournamentPlacing[];
  /** The right column tells the record, or the result by rank. */
  variant: "roundRobin" | "gauntlet";
  onPlayerPress: (placing: TournamentPlacing) => void;
};

/**
 * Indexed by rank minus one, so rank 2 reads results[1], "Runner-up". Rank 4 runs off the end and
 * becomes "Placed 4".
 */
const results = ["Champion", "Runner-up", "Third place"];

export function StandingsPanel(props: StandingsPanelProps) {
  const { title, placings, variant, onPlayerPress } = props;
  const styles = useThemedStyles(makeStyles);
  return (
    <Section title={title} color="textMuted">
      <Card padded={false}>
        <Row style={listRow}>
          <Txt kind="eyebrow" color="textDim" align="center" style={styles.rank}>
            #
          </Txt>
          <Txt kind="eyebrow" color="textDim" style={styles.name}>
            PLAYER
          </Txt>
          <Txt kind="eyebrow" color="textDim">
            {variant === "gauntlet" ? "RESULT" : "RECORD"}
          </Txt>
        </Row>
        <InTurn>
          {placings.map((placing) => {
            const { rank, name, avatar, wins, losses } = placing;
            // For 3 wins and 1 loss the round robin text is "3W · 1L". The label below spells that
            // out as "won 3, lost 1", since the short form is hard to follow when read aloud.
            const result =
              variant === "gauntlet"
                ? (results[rank - 1] ?? `Placed ${rank}`)
                : `${wins}W · ${losses}L`;
            // The key is the player's id, so a list must not hold the same player twice. Ranks up
            // to 3 get the tinted row and their own colour.
            return (
              <Press
                key={placing.player_id}
                label={`${rank}. ${name}, ${variant === "gauntlet" ? result : `won ${wins}, lost ${losses}`}`}
                onPress={() => onPlayerPress(placing)}
                dim={0.85}
                style={[listRow, styles.row, rank <= 3 && styles.top]}
              >
                <Txt
                  kind="heading"
                  weight="900"
                  align="center"
                  tabular
                  color={rank <= 3 ? rankColor(rank) : "text"}
                  style={styles.rank}
                >
                  {rank}
                </Txt>
                <Avatar image={avatar} letterOf={name || "?"} size={32} />
                <Txt kind="heading" numberOfLines={1} style={styles.name}>
                  {name}
                </Txt>
                <Txt kind="label" color="textMuted" tabular>
                  {result}
                </Txt>
              </Press>
            );
          })}
        </InTurn>
      </Card>
    </Section>
  );
}

/**
 * The name takes the free width, which keeps the right column at the edge and cuts a long name to
 * one line.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: { minHeight: touchSize + 4, borderTopWidth: 1, borderTopColor: theme.border },
    top: { backgroundColor: theme.accentTint },
    rank: { minWidth: 24 },
    name: { flex: 1 },
  });
