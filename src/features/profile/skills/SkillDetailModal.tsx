/*
 * Shows one skill in a dialog: its name, three figures and, where the record has them, the best
 * and the worst chart. The counts come from skillFigures, as on the cards and rows that open the
 * dialog, so they agree. The dialog holds no state: the frame and the footer button both get
 * onClose, and the owner has to take it off the screen.
 */
import type { SkillBreakdownEntry, SkillChart } from "@/api/records/progress";
import { displaySongTitle } from "@/i18n/songTitles";
import { formatNumber } from "@/lib/figures";
import { Button } from "@/ui/Button";
import { DialogFrame } from "@/ui/DialogFrame";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { skillFigures } from "./skillFigures";

type SkillDetailModalProps = { skill: SkillBreakdownEntry; onClose: () => void };

/** One skill: how much of it the player has played, and how well. */
export function SkillDetailModal({ skill, onClose }: SkillDetailModalProps) {
  const { name, average_score, average_grade, best_chart, worst_chart } = skill;
  // The two rates have different bases: playRate is played out of total, passRate is passed out of
  // played. With 40 charts, 10 played and 10 passed, they are 25% and 100%, while the rows and
  // cards show 25%, being passed out of total.
  const { played, total, passed, playRate, passRate } = skillFigures(skill);
  return (
    <DialogFrame
      title={name || "Skill"}
      onClose={onClose}
      footer={
        <Row justify="flex-end" style={{ padding: space.l }}>
          <Button small variant="secondary" label="Close" onPress={onClose} />
        </Row>
      }
    >
      <Column gap="l" pad="l">
        <Column gap="xxs">
          <Txt kind="eyebrow" color="accent">
            SKILL
          </Txt>
          <Txt kind="title" role="heading">
            {name}
          </Txt>
        </Column>
        <Row gap="s" align="flex-start">
          <Figure label="PLAYED" value={`${played}/${total}`} note={`${playRate}% play rate`} />
          <Figure label="PASSED" value={`${passed}/${played}`} note={`${passRate}% pass rate`} />
          <Figure
            label="AVG SCORE"
            value={formatNumber(average_score)}
            note={`${average_grade || "—"} avg`}
          />
        </Row>
        {best_chart && (
          <Chart
            heading="BEST CHART"
            title={displaySongTitle(best_chart.song_title)}
            chart={best_chart}
          />
        )}
        {worst_chart && (
          <Chart heading="WORST CHART" title={worst_chart.song_title} chart={worst_chart} />
        )}
      </Column>
    </DialogFrame>
  );
}

type FigureProps = { label: string; value: string; note: string };

/**
 * Label, value and note are joined into one phrase for `spoken`, such as "PLAYED, 10/40, 25% play
 * rate". The value has a single line and shrinks its font to fit.
 */
const Figure = ({ label, value, note }: FigureProps) => (
  <Column fill gap="xxs" {...spoken([label, value, note].join(", "))}>
    <Txt kind="caption" weight="700" color="textDim">
      {label}
    </Txt>
    <Txt kind="heading" weight="800" tabular numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </Txt>
    <Txt kind="caption" color="textMuted">
      {note}
    </Txt>
  </Column>
);

/**
 * The title comes separately, because Chart doesn't read song_title from the chart; the caller
 * decides how it is written. Null, undefined and an empty title all show as a dash.
 */
type ChartProps = { heading: string; title?: string | null; chart: SkillChart };

/**
 * A missing mode, level or grade becomes an empty string, so that "null" or "undefined" doesn't
 * end up in the line.
 */
const Chart = ({ heading, title, chart: { mode, level, score, grade } }: ChartProps) => (
  <Column gap="xxs">
    <Txt kind="eyebrow" color="textDim">
      {heading}
    </Txt>
    <Txt kind="label">{title || "—"}</Txt>
    <Txt kind="small" color="textMuted" tabular>
      {`${mode ?? ""} ${level ?? ""} · ${formatNumber(score)} ${grade ?? ""}`}
    </Txt>
  </Column>
);
