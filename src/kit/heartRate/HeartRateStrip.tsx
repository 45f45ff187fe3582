/*
 * Shows a play's average and peak heart rate, and below them a chart if there are enough samples.
 * The props arrive untyped, so everything is read into plain numbers first, and the later steps
 * work only with those. The maximum chosen here goes to the peak's colour, the chart's zones and
 * the caption alike, which keeps the three in agreement.
 */
import { StyleSheet, View } from "react-native";
import { readNumber } from "@/lib/numbers";
import { inks, thin } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { HeartRateChart } from "./HeartRateChart";
import { DEFAULT_MAX_HR, hrZoneColor, parseHrSeries } from "./heartRate";
import { chartSpan } from "./heartRateScale";

/** A play's heart rate as the service sends it. */
type HeartRateStripProps = {
  /**
   * These fields are unknown on purpose: numbers, numeric text and null all occur, and readNumber
   * or a parser turns them into something usable.
   */
  avg?: unknown;
  peak?: unknown;
  series?: unknown;
  source?: unknown;
  durationS?: unknown;
  songDurationS?: unknown;
  maxHr?: unknown;
  /** For rows. */
  compact?: boolean;
};

/** Draws nothing for a play without a heart rate. */
export function HeartRateStrip(props: HeartRateStripProps) {
  const { source, durationS, songDurationS, compact = false } = props;
  // Rounding comes before the checks for zero, so an average of 0.4 counts as missing and never
  // shows up as "0".
  const avg = Math.round(readNumber(props.avg));
  const peak = Math.round(readNumber(props.peak));
  // Either rate is enough. A series without both rates still draws nothing, while a peak alone
  // shows a dash in place of the average.
  if (avg <= 0 && peak <= 0) return null;

  const series = parseHrSeries(props.series);
  const given = readNumber(props.maxHr);
  // A maximum below 120 is replaced here and not just inside the zone calculation, because the
  // caption prints this number: 110 is shown as 190.
  const maxHr = given >= 120 ? given : DEFAULT_MAX_HR;
  // The length of the song wins over that of the record. If neither is known, the span depends on
  // whether the series has more than one sample.
  const span = chartSpan({ songDurationS, durationS, series });
  return (
    <Column gap={compact ? "xs" : "s"} style={[styles.panel, compact && styles.compact]}>
      <View>
        <Row gap="xs" align="baseline" {...spoken(spokenRates(avg, peak))}>
          <Txt kind={compact ? "small" : "heading"} color={inks.red}>
            ♥
          </Txt>
          <Txt kind={compact ? "label" : "title"} weight="900" color="#fff" tabular>
            {avg > 0 ? avg : "—"}
          </Txt>
          <Txt kind="eyebrow" color={white(0.6)} style={[styles.capitals, styles.unit]}>
            BPM avg
          </Txt>
          {peak > 0 && (
            <>
              <Txt kind="eyebrow" color={white(0.5)}>
                PEAK
              </Txt>
              <Txt kind="heading" weight="900" color={hrZoneColor(peak, maxHr)} tabular>
                {peak}
              </Txt>
            </>
          )}
        </Row>
        <Txt kind="caption" color={white(0.45)} style={styles.capitals}>
          Heart rate from Health Connect
        </Txt>
      </View>
      {series.length > 1 && (
        <HeartRateChart series={series} span={span} maxHr={maxHr} height={compact ? 60 : 100} />
      )}
      {source === "workout" && !compact && (
        <Txt kind="caption" color={white(0.45)}>
          Watch workout · zones from max {maxHr} BPM
        </Txt>
      )}
    </Column>
  );
}

/**
 * A missing rate becomes false and is filtered out, so an average of 0 with a peak of 171 is read
 * as "Heart rate, peak 171".
 */
const spokenRates = (avg: number, peak: number) =>
  ["Heart rate", avg > 0 && `average ${avg}`, peak > 0 && `peak ${peak}`]
    .filter(Boolean)
    .join(", ");

const white = (strength: number) => `rgba(255,255,255,${strength})` as const;

const styles = StyleSheet.create({
  panel: {
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: thin(inks.red, 0.3),
    // White texts need a dark ground on every page, and the tint alone would let the page through.
    backgroundColor: "#0f1a2d",
    backgroundImage: `linear-gradient(${thin(inks.red, 0.1)}, ${thin(inks.red, 0.1)})`,
  },
  compact: { padding: space.s, borderRadius: radius.s },
  unit: { flex: 1 },
  capitals: { textTransform: "uppercase" },
});
