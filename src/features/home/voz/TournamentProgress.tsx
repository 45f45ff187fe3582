/*
 * Draws one line of tournament practice: a short name, a bar, and the count of songs played out of
 * the list. The same two figures feed the bar and the text, while screen readers are given them as
 * a sentence.
 */
import { StyleSheet, View } from "react-native";
import type { B1gOneTournament } from "@/api/records/practice";
import { percentOf } from "@/lib/figures";
import { ProgressBar } from "@/ui/ProgressBar";
import { Row } from "@/ui/Row";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

/** How many songs of one tournament's list the player has a score on. */
export function TournamentProgress({ tournament }: { tournament: B1gOneTournament }) {
  const name = tournament.name ?? "";
  // A tournament without a summary counts as 0 of 0, so its row is still drawn.
  const charts = tournament.summary?.charts ?? 0;
  const played = tournament.summary?.played ?? 0;
  // The common ending is cut from the name to suit its narrow column: "Junior Speed Tournament"
  // becomes "Junior". A name without that ending is shown whole.
  return (
    <Row gap="s">
      <Txt kind="caption" weight="700" maxFontSizeMultiplier={1.3} style={styles.name}>
        {name.replace(" Speed Tournament", "")}
      </Txt>
      <View style={styles.bar}>
        <ProgressBar value={percentOf(played, charts)} max={100} height={6} />
      </View>
      <Txt
        {...described(`${played} of ${charts} songs played`)}
        kind="small"
        weight="700"
        align="right"
        tabular
        style={styles.count}
      >
        {played}
        <Txt kind="small" color="textDim">
          /{charts}
        </Txt>
      </Txt>
    </Row>
  );
}

const styles = StyleSheet.create({
  name: { width: 56 },
  bar: { flex: 1 },
  // Bars of equal length, whatever the figures.
  count: { minWidth: 40 },
});
