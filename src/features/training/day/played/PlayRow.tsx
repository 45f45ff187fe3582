/*
 * Lays out one play as a line: a dot in the colour of its band, the level, the title, marks for
 * competition and hard judge, then grade and score. Whether the play was cleared decides the
 * grade: one that wasn't reads "F" in the danger colour, whatever grade was sent. The score comes
 * from `scoreIfAny`, so it is blank when there is none above 0.
 */
import { StyleSheet } from "react-native";
import type { DayPlayRow } from "@/api/records/trainingPlans";
import { parseGrade } from "@/kit/grade/grades";
import { BAND_META, bandColor, levelTag } from "@/kit/plan/vocabulary";
import { inkOf } from "@/ui/colors";
import { Dot } from "@/ui/Dot";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { scoreIfAny } from "../day";

/** One play of a day, in one line. */
export function PlayRow({ play }: { play: DayPlayRow }) {
  // The theme is needed for the ink of the star. The `!!` before both marks matters: a bare 0 or
  // empty string would otherwise reach React Native as text outside a `Text`, which it rejects.
  const { theme } = useTheme();
  return (
    <Row gap="s" accessible>
      <Dot color={bandColor(play.band)} />
      <Txt kind="small" weight="700" tabular color="textMuted" style={styles.level}>
        {levelTag(play.mode, play.level)}
      </Txt>
      <Txt kind="small" numberOfLines={1} style={styles.title}>
        {play.title}
      </Txt>
      {!!play.competition && (
        <Txt
          kind="small"
          color={inkOf(theme, BAND_META.competition.color)}
          aria-label="competition"
        >
          ★
        </Txt>
      )}
      {!!play.hj && (
        <Txt kind="caption" weight="800" color="accent" aria-label="hard judge">
          HJ
        </Txt>
      )}
      <Txt kind="small" weight="800" color={play.cleared ? "text" : "danger"}>
        {play.cleared ? parseGrade(play.grade).display : "F"}
      </Txt>
      <Txt kind="small" color="textMuted" tabular align="right" style={styles.score}>
        {scoreIfAny(play.score)}
      </Txt>
    </Row>
  );
}

/**
 * The title takes the room that is left, and `minWidth: 0` lets it shrink and be cut off instead
 * of pushing the grade and score out. The minimum widths keep the columns of neighbouring rows in
 * line, even where a score is blank.
 */
const styles = StyleSheet.create({
  level: { minWidth: 30 },
  title: { flex: 1, minWidth: 0 },
  score: { minWidth: 36 },
});
