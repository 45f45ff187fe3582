/*
 * Lists the players as small scouting cards under a heading and opens the full card of the one
 * that is tapped. A single piece of state, the selected player, drives the sheet: a press sets it
 * and closing clears it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { MiniScoutCard } from "@/kit/scouting/MiniScoutCard";
import { ScoutCardSheet } from "@/kit/scouting/ScoutCardSheet";
import { plural } from "@/lib/labels";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useScoutingCards } from "./useScoutingCards";

type ScoutingReportProps = { name: string; players: readonly TournamentPlayer[] };

/** Everybody who plays, and how well. */
export function ScoutingReport({ name, players }: ScoutingReportProps) {
  // Takes the whole roster once and hands back a lookup, which serves the small cards and the
  // sheet alike.
  const scoutOf = useScoutingCards(players);
  // Undefined means that the sheet is closed, so no separate flag has to be kept in step.
  const [selected, setSelected] = useState<TournamentPlayer>();
  return (
    <Column gap="l">
      <Column align="center" gap="xs">
        <Txt kind="eyebrow" color="accent" align="center">
          {name.toUpperCase()}
        </Txt>
        <Txt kind="display" align="center" role="heading">
          Scouting Report
        </Txt>
        <Txt kind="small" color="textMuted" align="center">
          {`${plural(players.length, "competitor")} · Tap for the full report`}
        </Txt>
      </Column>
      <Row wrap gap="s" align="stretch">
        {players.map((player) => (
          <View key={player.id} style={styles.cell}>
            <MiniScoutCard
              player={player}
              scout={scoutOf(player)}
              onPress={() => setSelected(player)}
            />
          </View>
        ))}
      </Row>
      <ScoutCardSheet
        visible={!!selected}
        player={selected}
        scout={selected && scoutOf(selected)}
        onClose={() => setSelected(undefined)}
      />
    </Column>
  );
}

/**
 * Two bases of 45% leave 10% for the gap, and a third card would not fit. Growing fills the row,
 * while the 49% keeps a lone last card from stretching across it.
 */
const styles = StyleSheet.create({
  // Two in a row, with the gap between them.
  cell: { flexBasis: "45%", flexGrow: 1, maxWidth: "49%" },
});
