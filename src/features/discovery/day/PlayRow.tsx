/*
 * Draws one play of the timeline: picture, title and facts, with score, grade and worth on the
 * right. The worth isn't read from the play but handed in by PlayTimeline, which gets it from
 * timelineOf. The smaller facts are drawn by Facts, which leaves out whatever the play lacks.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { DayPlay } from "@/api/records/explore";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { ItemRow } from "@/ui/ItemRow";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { RankPill } from "../FactChip";
import { clockLabel } from "../rules";
import { Gain } from "./Gain";
import { SquareJacket } from "./SquareJacket";

type PlayRowProps = {
  play: DayPlay;
  /** What the score is worth, whether or not it counts. */
  pumbility: number;
};

/**
 * The last line on the right is either the gain or the bare worth, never both. A gain above zero
 * or a filled slot brings up Gain; otherwise a worth of 213.46 shows dimmed as "213.5", and a
 * worth of 0 shows nothing. With memo, a row whose play and worth are unchanged isn't drawn again
 * when the list is sorted anew.
 */
export const PlayRow = memo(function PlayRow({ play, pumbility }: PlayRowProps) {
  const { theme } = useTheme();
  // A missing score becomes 0, which shows as a dash here but still goes to GradeChip as 0.
  const { score = 0, pumbility_gain: gain = 0, filled_slot } = play;
  return (
    <View style={[styles.row, { borderColor: theme.border }]}>
      <ItemRow
        picture={<SquareJacket url={play.jacket_url} size={44} />}
        title={displaySongTitle(play.song_title) || "Unknown chart"}
        line={<Facts play={play} />}
        right={
          <Column align="flex-end" gap="xxs">
            <Txt kind="label" weight="800" tabular>
              {score > 0 ? fmtNum(score) : "—"}
            </Txt>
            <GradeChip grade={play.grade} score={score} />
            {gain > 0 || filled_slot ? (
              <Gain gain={gain} filledSlot={filled_slot} />
            ) : (
              pumbility > 0 && (
                <Txt kind="caption" color="textDim" tabular>
                  {pumbility.toFixed(1)}
                </Txt>
              )
            )}
          </Column>
        }
      />
    </View>
  );
});

/**
 * The second line needs at least one perfect or great, so a play without judgements doesn't get a
 * row of zeros; the combo goes with it. Its five numbers carry no labels, so their order matters:
 * perfect, great, good, bad, miss, as in "512 · 20 · 3 · 0 · 1".
 */
function Facts({ play }: { play: DayPlay }) {
  const { perfect = 0, great = 0, good = 0, bad = 0, miss = 0 } = play.judgements ?? {};
  const { max_combo: combo = 0 } = play;
  // An empty label means there is no time to show, and the text is then left out.
  const clock = clockLabel(play.played_at_utc);
  return (
    <Column gap="xxs">
      <Row wrap gap="s">
        <ChartBadge mode={play.mode} level={play.level} />
        {clock !== "" && (
          <Txt kind="caption" color="textMuted" tabular>
            {clock}
          </Txt>
        )}
        {!!play.hr_avg && (
          <Txt kind="caption" color="textMuted" tabular>
            {`${play.hr_avg} bpm`}
          </Txt>
        )}
        {!!play.has_replay && (
          <Txt kind="caption" weight="800" color="accent">
            REPLAY
          </Txt>
        )}
        <RankPill rank={play.global_rank} />
      </Row>
      {(perfect > 0 || great > 0) && (
        <Row wrap gap="s">
          <Txt kind="caption" color="textDim" tabular>
            {[perfect, great, good, bad, miss].join(" · ")}
          </Txt>
          {combo > 0 && (
            <Txt kind="caption" color="textDim" tabular>
              {`combo ${combo}`}
            </Txt>
          )}
        </Row>
      )}
    </Column>
  );
}

/**
 * The line is on top of each row, so it also parts the first row from the chips above it.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: space.s, borderTopWidth: StyleSheet.hairlineWidth },
});
