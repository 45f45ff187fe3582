/*
 * Draws form and base as two lines over the same days, with a legend that tells each one's trend
 * and a spoken summary of both. The value range is taken from both series together, so their
 * distance can be read directly.
 */
import { StyleSheet } from "react-native";
import { Legend } from "@/kit/plot/Legend";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { type Point, spokenSeries } from "@/kit/plot/scales";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { HelpButton } from "../help/HelpButton";
import type { HelpTopic } from "../help/trainingHelp";
import { type LoadDay, trendOf } from "./series";

type FormChartProps = {
  /** At least two. */
  days: readonly LoadDay[];
  /**
   * The form's colour; the base has the same grey for every caller.
   */
  color: string;
  onHelp: (topic: HelpTopic) => void;
};

const baseColor = "#64748b";
/**
 * Used for the spoken values only; the lines keep their fractions.
 */
const whole = (value: number) => fmtNum(value, 0);

/** The player's form of the last weeks against their base, on one scale. */
export function FormChart({ days, color, onHelp }: FormChartProps) {
  const forms = days.map(({ form }) => form);
  const bases = days.map(({ base }) => base);
  // Without days this would be Infinity, which is why LoadTab shows the chart only from two days
  // on.
  const low = Math.min(...forms, ...bases);
  // Differences below one point would look like leaps.
  const high = Math.max(low + 1, ...forms, ...bases);
  // Drawn twice: first as an area without a stroke, then as a line after the dashed base, so that
  // the fill comes before both lines.
  const formLine = days.map(({ at, form }): Point => [at, form]);
  return (
    <Card>
      <Row gap="s" wrap>
        <Row gap="s" style={styles.title}>
          <Txt kind="eyebrow" color="accent" role="heading">
            FORM vs BASE · last {days.length}d
          </Txt>
          <HelpButton topic="sparkline" onHelp={onHelp} />
        </Row>
        <Legend
          items={[
            { label: `Form ${trendOf(forms)}`, color },
            { label: `Base ${trendOf(bases)}`, color: baseColor },
          ]}
        />
      </Row>
      <Plot
        height={80}
        margins={{ top: 6, right: 6, bottom: 6, left: 6 }}
        x={[days[0]?.at ?? 0, days.at(-1)?.at ?? 0]}
        y={[low, high]}
        summary={`${spokenSeries("Form", forms, whole)}. ${spokenSeries("Base", bases, whole)}`}
      >
        <PlotLine points={formLine} color={color} width={0} area />
        <PlotLine
          points={days.map(({ at, base }): Point => [at, base])}
          color={baseColor}
          width={1.5}
          dashed
        />
        <PlotLine points={formLine} color={color} />
      </Plot>
    </Card>
  );
}

/**
 * The title takes the spare width and so pushes the legend to the far end of the row.
 */
const styles = StyleSheet.create({ title: { flexGrow: 1 } });
