/*
 * Shows four figures side by side, taken from the summary as they are and not counted here.
 * Without targets a dash replaces the fraction, which would read 0/0, and a count of zero for HJ
 * becomes a dash as well.
 */
import type { B1gOneCounts } from "@/api/records/practice";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

/** How far the player has come with one tournament's list. */
export const ProgressStrip = ({ summary }: { summary: B1gOneCounts }) => (
  <Card>
    <Row gap="s" align="flex-start">
      <Figure label="PLAYED" value={summary.played} of={summary.charts} />
      <Figure label="CLEARED" value={summary.passed} />
      {summary.targets_set ? (
        <Figure label="TARGETS" value={summary.targets_met} of={summary.targets_set} />
      ) : (
        <Figure label="TARGETS" value="—" />
      )}
      <Figure label="ON HJ" value={summary.hj || "—"} />
    </Row>
  </Card>
);

/**
 * Only undefined leaves out the second number; a total of 0 is still shown.
 */
type FigureProps = { label: string; value: number | string; of?: number };

/**
 * A figure is drawn in pieces but spoken as one phrase: 9 and 19 under TARGETS give "TARGETS, 9 of
 * 19".
 */
const Figure = ({ label, value, of }: FigureProps) => (
  <Column fill {...spoken(`${label}, ${value}${of === undefined ? "" : ` of ${of}`}`)}>
    <Txt kind="caption" color="textDim" numberOfLines={1} maxFontSizeMultiplier={1.1}>
      {label}
    </Txt>
    <Txt kind="heading" weight="800" tabular numberOfLines={1}>
      {value}
      {of !== undefined && (
        <Txt kind="small" color="textDim">
          /{of}
        </Txt>
      )}
    </Txt>
  </Column>
);
