/*
 * Draws the heart rate of a session from top to bottom: four figures, the curve, the time in
 * zones, the song with the highest pulse and one bar per level. The figures are passed through
 * `readNumber` before any arithmetic, while the strip and the zone bar get the raw fields. The
 * song and the levels are left out if the record has none.
 */
import { StyleSheet, View } from "react-native";
import type { SessionHeartRate } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { HeartRateStrip } from "@/kit/heartRate/HeartRateStrip";
import { HrZoneBar } from "@/kit/heartRate/HrZoneBar";
import { DEFAULT_MAX_HR, hrZoneColor } from "@/kit/heartRate/heartRate";
import { percentOf } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { inkOf } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";

/**
 * A pulse or peak of 0 means that nothing was measured, so it shows as a dash rather than as a
 * figure.
 */
const orDash = (value: number) => (value > 0 ? String(value) : "—");

export function SessionHrView({ hr }: { hr: SessionHeartRate }) {
  const { theme } = useTheme();
  const ink = useColor();
  // Read once, because both the figure and the colour of its zone depend on it.
  const peak = readNumber(hr.hr_peak);
  // Rounded to whole minutes: 100 seconds show as 2m, while 29 seconds round to 0 and show as a
  // dash.
  const minutes = Math.round(readNumber(hr.duration_s) / 60);
  // Below, a mode that starts with "D" is written as D, and any other, or none, as S.
  const song = hr.peak_song;
  // A missing list counts as an empty one, which also hides the heading.
  const levels = hr.per_level ?? [];
  return (
    <>
      <Row gap="xs">
        <Stat label={t("cardio.avgBpm")} value={orDash(readNumber(hr.hr_avg))} color={ink("red")} />
        <Stat
          label={t("cardio.peakBpm")}
          value={orDash(peak)}
          color={inkOf(theme, hrZoneColor(peak, hr.max_hr))}
        />
        <Stat label={t("recap.songTime")} value={minutes > 0 ? `${minutes}m` : "—"} />
        <Stat label={t("recap.plays")} value={String(hr.play_count ?? "—")} />
      </Row>
      <HeartRateStrip
        avg={hr.hr_avg}
        peak={hr.hr_peak}
        series={hr.series}
        durationS={hr.duration_s}
        maxHr={hr.max_hr}
      />
      <HrZoneBar zoneSeconds={hr.zone_seconds} />
      {song && (
        <Txt kind="small" color="textMuted">
          {t("recap.highestHr")}
          <Txt kind="small" weight="800" color={ink("red")}>
            {song.hr_peak} BPM
          </Txt>
          {` on ${displaySongTitle(song.song_title)} (`}
          {song.mode?.startsWith("D") ? "D" : "S"}
          {song.level})
        </Txt>
      )}
      {levels.length > 0 && (
        <Column gap="xs">
          <Txt kind="eyebrow" color="textDim">
            {t("recap.avgHrByLevel")}
          </Txt>
          {levels.map((level, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing says that the labels differ
            <LevelHr key={place} level={level} maxHr={hr.max_hr} />
          ))}
        </Column>
      )}
    </>
  );
}

type LevelHrProps = {
  level: NonNullable<SessionHeartRate["per_level"]>[number];
  maxHr: SessionHeartRate["max_hr"];
};

/**
 * One row of the table by level. The bar shows the average as a percentage of the maximum heart
 * rate, so an average of 150 with a maximum of 200 fills three quarters.
 */
function LevelHr({ level, maxHr }: LevelHrProps) {
  const ink = useColor();
  const average = readNumber(level.hr_avg);
  // The row as one phrase for screen readers, since the bare figures of its columns would say
  // little one by one. Key S18 with an average of 150 and a peak of 172 begins "S18, 150 BPM, peak
  // 172".
  const words = [
    level.key,
    `${orDash(average)} BPM`,
    `peak ${orDash(readNumber(level.hr_peak))}`,
    plural(readNumber(level.plays), "play"),
  ];
  // The maximum falls back with `||` rather than `??`, so that a 0 also gives way to
  // `DEFAULT_MAX_HR` and is never divided by.
  return (
    <Row gap="s" {...spoken(words.join(", "))}>
      <Txt
        kind="small"
        weight="800"
        color={ink(level.mode === "D" ? "double" : "single")}
        style={styles.level}
      >
        {level.key}
      </Txt>
      <View style={styles.bar}>
        <ProgressBar
          value={percentOf(average, readNumber(maxHr) || DEFAULT_MAX_HR)}
          max={100}
          color={hrZoneColor(average, maxHr)}
        />
      </View>
      <Txt kind="small" weight="700" align="right" tabular style={styles.average}>
        {level.hr_avg}
      </Txt>
      <Txt kind="caption" color="textMuted" align="right" tabular style={styles.peak}>
        pk {level.hr_peak}
      </Txt>
      <Txt kind="caption" color="textDim" align="right" tabular style={styles.plays}>
        ×{level.plays}
      </Txt>
    </Row>
  );
}

/**
 * The bar takes the width that the text columns leave, so a change to any column moves the bars of
 * its row.
 */
const styles = StyleSheet.create({
  level: { minWidth: space.xxl },
  bar: { flex: 1 },
  // Fixed widths, so that all bars end at the same point.
  average: { minWidth: space.xl + space.xs },
  peak: { minWidth: space.xxl + space.s },
  plays: { minWidth: space.xl },
});
