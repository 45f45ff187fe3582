import { StyleSheet, Text, View } from "react-native";
import { readNumber } from "@/lib/numbers";
import { spoken } from "@/ui/spoken";
import { HeartRateChart } from "./HeartRateChart";
import { DEFAULT_MAX_HR, hrZoneColor, parseHrSeries } from "./heartRate";
import { chartSpan } from "./heartRateScale";

/** A play's heart rate as the service sends it. */
type HeartRateStripProps = {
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
  const avg = Math.round(readNumber(props.avg));
  const peak = Math.round(readNumber(props.peak));
  if (avg <= 0 && peak <= 0) return null;

  const series = parseHrSeries(props.series);
  const given = readNumber(props.maxHr);
  const maxHr = given >= 120 ? given : DEFAULT_MAX_HR;
  const span = chartSpan({ songDurationS, durationS, series });
  const size = compact ? small : large;
  return (
    <View style={[styles.panel, size.panel]}>
      <View style={styles.head}>
        <View {...spoken(spokenRates(avg, peak))} style={styles.figures}>
          <Text style={[styles.heart, size.heart]}>♥</Text>
          <Text style={[styles.avg, size.avg]}>{avg > 0 ? avg : "—"}</Text>
          <Text style={styles.unit}>BPM avg</Text>
          <View style={styles.gap} />
          {peak > 0 && (
            <>
              <Text style={styles.peakLabel}>PEAK</Text>
              <Text style={[styles.peak, { color: hrZoneColor(peak, maxHr) }]}>{peak}</Text>
            </>
          )}
        </View>
        <Text style={styles.origin}>Heart rate from Health Connect</Text>
      </View>
      {series.length > 1 && (
        <HeartRateChart series={series} span={span} maxHr={maxHr} height={compact ? 60 : 100} />
      )}
      {source === "workout" && !compact && (
        <Text style={styles.note}>Watch workout · zones from max {maxHr} BPM</Text>
      )}
    </View>
  );
}

const spokenRates = (avg: number, peak: number) =>
  ["Heart rate", avg > 0 && `average ${avg}`, peak > 0 && `peak ${peak}`]
    .filter(Boolean)
    .join(", ");

const white = (strength: number) => `rgba(255,255,255,${strength})`;

const styles = StyleSheet.create({
  panel: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "rgba(248,113,113,0.30)",
    // White texts need a dark ground on every page, and the tint alone would let the page through.
    backgroundColor: "#0f1a2d",
    backgroundImage: "linear-gradient(rgba(248,113,113,0.10), rgba(248,113,113,0.10))",
  },
  head: { gap: 2 },
  figures: { flexDirection: "row", alignItems: "baseline", gap: 6 },
  heart: { color: "#f87171" },
  avg: { color: "#fff", fontWeight: "900", fontVariant: ["tabular-nums"] },
  unit: {
    color: white(0.6),
    fontSize: 10,
    fontWeight: "800",
    letterSpacing: 0.5,
    textTransform: "uppercase",
  },
  gap: { flex: 1 },
  peakLabel: { color: white(0.5), fontSize: 9, fontWeight: "900", letterSpacing: 1 },
  peak: { fontSize: 16, fontWeight: "900", fontVariant: ["tabular-nums"] },
  origin: {
    color: white(0.45),
    fontSize: 9,
    fontWeight: "700",
    letterSpacing: 0.8,
    textTransform: "uppercase",
  },
  note: { color: white(0.45), fontSize: 9, fontWeight: "700", letterSpacing: 0.4 },
});

const large = StyleSheet.create({
  panel: { gap: 8, padding: 10, borderRadius: 14 },
  heart: { fontSize: 16 },
  avg: { fontSize: 22 },
});

const small = StyleSheet.create({
  panel: { gap: 4, padding: 6, borderRadius: 10 },
  heart: { fontSize: 12 },
  avg: { fontSize: 14 },
});
