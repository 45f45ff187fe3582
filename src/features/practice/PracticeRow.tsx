/*
 * Fills the shared chart row with what the board knows about one chart. The upper line tells the
 * player's result and the lower one gathers small marks, each drawn only where it applies. The row
 * holds no state; a press reports the chart's key, and a saved change arrives as a new chart
 * object.
 */
import { memo } from "react";
import type { B1gOneChart } from "@/api/records/practice";
import { ChartRow } from "@/kit/chart/ChartRow";
import { chartLabel } from "@/kit/chart/modes";
import { PlaysLikeTag } from "@/kit/chart/PlaysLikeTag";
import { GradeChip } from "@/kit/grade/GradeChip";
import { englishNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { shortScore } from "./labels";

type PracticeRowProps = { chart: B1gOneChart; onOpen: (chartKey: string) => void };

/**
 * The memo compares both props by identity, so a row is drawn again only for another chart object
 * or another function. Callers should pass a stable onOpen, as the screen does with its state
 * setter.
 */
export const PracticeRow = memo(function PracticeRow({ chart, onOpen }: PracticeRowProps) {
  const { chart_key, title, mode, level, jacket_url } = chart;
  return (
    <ChartRow
      wide
      size="sm"
      jacketUrl={jacket_url}
      mode={mode}
      level={level}
      title={title}
      line={
        <Column gap="xs">
          <Result chart={chart} />
          <Marks chart={chart} />
        </Column>
      }
      right={<IconSymbol name="chevron.right" size={20} color="textDim" />}
      onPress={() => onOpen(chart_key)}
    />
  );
});

/**
 * Three cases: a passed best shows its score and grade, a best without a pass reads "Stage break",
 * and no best at all "Not played yet". Plays are counted apart from it, so a best with 0 attempts
 * shows the score alone.
 */
const Result = ({ chart: { best, attempts } }: { chart: B1gOneChart }) => (
  <Row gap="xs" wrap>
    {best?.is_pass ? (
      <>
        <Txt kind="small" weight="700" tabular>
          {englishNumber(best.score)}
        </Txt>
        <GradeChip grade={best.grade} score={best.score} size="xs" />
      </>
    ) : (
      <Txt kind="small" color={best ? "danger" : "textDim"}>
        {best ? "Stage break" : "Not played yet"}
      </Txt>
    )}
    {attempts > 0 && (
      <Txt kind="small" color="textDim">
        · {plural(attempts, "play")}
      </Txt>
    )}
  </Row>
);

/** What is special about a chart, and what the player keeps on it. */
function Marks({ chart }: { chart: B1gOneChart }) {
  // A target of 0 means none is set. The number fields are turned into true or false before they
  // decide about a mark, since a bare 0 would be drawn as text where no text may stand. A target
  // of 995,000 reads "Target 995k", and once met it gains a tick besides the colour.
  const { mode, level, target_score, target_met, photos } = chart;
  return (
    <Row gap="xs" wrap>
      {!!chart.new_in && <Pill color="accent">NEW</Pill>}
      <PlaysLikeTag mode={mode} level={level} playsLike={chart.plays_like} size="xs" />
      {target_score > 0 && (
        <Pill color={target_met ? "success" : "textMuted"}>
          {`${target_met ? "✓ " : ""}Target ${shortScore(target_score)}`}
        </Pill>
      )}
      {!!chart.hj && <Pill color="accent">HJ</Pill>}
      {photos.length > 0 && (
        <Row gap="xxs">
          <IconSymbol name="photo" size={13} color="textMuted" />
          <Txt kind="caption" color="textMuted">
            {photos.length}
          </Txt>
        </Row>
      )}
      {!!chart.level_differs && (
        <Pill color="textMuted">{`Poster ${chartLabel(mode, chart.listed_level)}`}</Pill>
      )}
      {chart.unmatched && <Pill color="textMuted">No chart found</Pill>}
    </Row>
  );
}
