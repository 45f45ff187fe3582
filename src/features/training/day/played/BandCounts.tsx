/*
 * Shows a day's plays by band, first as a bar of coloured shares and then as pills with the
 * counts. Both are drawn from the one list that `bandsPlayed` returns, so they agree in order and
 * leave out the same empty bands. Competition and HJ plays are counted in fields of their own and
 * add pills, but no share of the bar.
 */
import { StyleSheet, View } from "react-native";
import type { DayActual } from "@/api/records/trainingPlans";
import { BAND_META } from "@/kit/plan/vocabulary";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { bandsPlayed } from "../day";

/** The plays by how hard they were for the player. */
export function BandCounts({ actual }: { actual: DayActual }) {
  const { theme } = useTheme();
  // The counts serve directly as flex weights: with 6 plays in one band and 2 in another, the bar
  // is split into three quarters and one quarter. When no band has plays, the list is empty and
  // only the muted background is left.
  const bands = bandsPlayed(actual);
  return (
    <Column gap="s" accessible>
      <Txt kind="caption" color="textDim">
        Plays by level
      </Txt>
      <View style={[styles.bar, { backgroundColor: theme.surfaceMuted }]}>
        {bands.map(({ label, color, plays }) => (
          <View key={label} style={{ flex: plays, backgroundColor: color }} />
        ))}
      </View>
      <Row gap="s" wrap>
        {bands.map(({ label, color, plays }) => (
          <Pill key={label} color={color}>{`${plays} ${label.toLowerCase()}`}</Pill>
        ))}
        {actual.competition_plays > 0 && (
          <Pill color={BAND_META.competition.color}>
            {`${actual.competition_plays} competition`}
          </Pill>
        )}
        {actual.hj_plays > 0 && <Pill color="accent">{`${actual.hj_plays} HJ`}</Pill>}
      </Row>
    </Column>
  );
}

/**
 * The segments have square corners, and `overflow` cuts them to the round ends of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", height: 8, borderRadius: radius.full, overflow: "hidden" },
});
