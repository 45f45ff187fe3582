import { memo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type Theme, themes } from "@/ui/themes";
import {
  buildHeatmap,
  dayColor,
  dayInWords,
  HEATMAP_CELL_GAP,
  HEATMAP_MIN_CELL,
  HEATMAP_ROW_LABEL_WIDTH,
  HEATMAP_WEEKS,
  type HeatmapPlays,
  heatmapGridWidth,
  legendColors,
  type MonthMarker,
  shownWeeks,
} from "./heatmap";

type PlayHeatmapProps = HeatmapPlays & {
  /** Six hexadecimal digits, as is `legacyColor`. */
  color?: string;
  /** The plays of `legacyDayCounts` show only on days without others. */
  legacyColor?: string;
  legacyLabel?: string;
  selectedDayKey?: string | null;
  onDayPress?: (dayKey: string, count: number) => void;
};

/** A player's plays as a calendar: a column for each week, and a square for each day, stronger the more was played. */
export function PlayHeatmap(props: PlayHeatmapProps) {
  const { dates, dayCounts, legacyDayCounts, weeks = HEATMAP_WEEKS, endDay } = props;
  const { legacyLabel, selectedDayKey, onDayPress } = props;
  const { theme } = useTheme();
  const color = props.color ?? theme.accent;
  const legacyColor = props.legacyColor ?? theme.accent;
  const [width, setWidth] = useState(0);

  const heatmap = buildHeatmap({ dates, dayCounts, legacyDayCounts, weeks, endDay });
  const colors = { color, legacyColor, empty: theme.surfaceMuted };
  const shown = shownWeeks(width, weeks);
  // The oldest weeks are left out where there is no room for all.
  const hidden = weeks - shown;
  // Where there is, the days share the width among themselves: a new one draws none of them anew.
  const grid = hidden ? { width: heatmapGridWidth(HEATMAP_MIN_CELL, shown, 0) } : styles.grid;

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth((now) => nativeEvent.layout.width || now)}
      style={styles.root}
    >
      <Row justify="flex-end" align="stretch">
        <WeekdayNames />
        <View style={grid}>
          <MonthNames months={heatmap.months} hidden={hidden} shown={shown} />
          <View style={styles.weeks}>
            {heatmap.weeks.slice(hidden).map((week) => (
              <View key={week[0]?.key} style={styles.week}>
                {week.map((day) => (
                  <Day
                    key={day.key}
                    dayKey={day.key}
                    count={day.count}
                    words={dayInWords(day, legacyLabel)}
                    color={dayColor(day, heatmap, colors)}
                    isSelected={day.key === selectedDayKey}
                    onPress={onDayPress}
                  />
                ))}
              </View>
            ))}
          </View>
        </View>
      </Row>
      <Row aria-hidden wrap gap="xs" justify="flex-end">
        {heatmap.legacyMax > 0 && !!legacyLabel && (
          <>
            <Swatch color={legacyColor} />
            <Txt kind="caption" color="textMuted" style={styles.legacyLabel}>
              {legacyLabel}
            </Txt>
          </>
        )}
        <Txt kind="caption" color="textMuted">
          Less
        </Txt>
        {legendColors(heatmap, colors).map((each, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: colours may repeat
          <Swatch key={place} color={each} />
        ))}
        <Txt kind="caption" color="textMuted">
          More
        </Txt>
      </Row>
    </View>
  );
}

type DayProps = {
  dayKey: string;
  count: number;
  words: string;
  color: string;
  isSelected: boolean;
  onPress: PlayHeatmapProps["onDayPress"];
};

/** There are many: each is drawn anew only when it changes. */
const Day = memo(function Day(props: DayProps) {
  const { dayKey, count, words, color, isSelected, onPress } = props;
  const { theme } = useTheme();
  return (
    <Press
      label={words}
      selected={isSelected || undefined}
      onPress={onPress && (() => onPress(dayKey, count))}
      dim={0.6}
      hitSlop={HEATMAP_CELL_GAP / 2}
      style={[
        styles.day,
        { backgroundColor: color },
        isSelected && { borderWidth: 1, borderColor: selectionColor(theme) },
      ]}
    />
  );
});

/** White would be lost on a light card. */
const selectionColor = (theme: Theme) => (theme === themes.light ? theme.text : "#fff");

const Swatch = ({ color }: { color: string }) => (
  <View style={[styles.swatch, { backgroundColor: color }]} />
);

const weekdays = ["", "Mon", "", "Wed", "", "Fri", ""];

/** Hidden from screen readers like the months: each day says its date. Its squares don't grow, so neither does the text. */
const WeekdayNames = () => (
  <View aria-hidden style={styles.weekdays}>
    {weekdays.map((name, weekday) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the place is the weekday
      <View key={weekday} style={styles.weekday}>
        {name !== "" && (
          <Txt allowFontScaling={false} color="textDim" style={styles.name}>
            {name}
          </Txt>
        )}
      </View>
    ))}
  </View>
);

type MonthNamesProps = { months: readonly MonthMarker[]; hidden: number; shown: number };

const MonthNames = ({ months, hidden, shown }: MonthNamesProps) => (
  <View aria-hidden style={styles.months}>
    {months
      .filter(({ col }) => col >= hidden)
      .map(({ col, label }) => (
        <Txt
          key={col}
          allowFontScaling={false}
          color="textDim"
          style={[styles.name, styles.month, { left: `${((col - hidden) / shown) * 100}%` }]}
        >
          {label}
        </Txt>
      ))}
  </View>
);

const monthsHeight = 14;

const styles = StyleSheet.create({
  root: { gap: space.s },
  grid: { flex: 1 },
  // As wide as the weeks, each with the gap behind it.
  months: { height: monthsHeight, marginRight: -HEATMAP_CELL_GAP },
  month: { position: "absolute", top: 0 },
  weekdays: {
    width: HEATMAP_ROW_LABEL_WIDTH,
    gap: HEATMAP_CELL_GAP,
    paddingTop: monthsHeight,
  },
  // No higher than its days, which may be lower than a line of text.
  weekday: {
    flex: 1,
    height: 0,
    alignItems: "flex-end",
    justifyContent: "center",
    paddingRight: space.xs,
  },
  // A text is no higher than its box on phones, unless it has a height.
  name: { height: 12, fontSize: 10, lineHeight: 12, fontWeight: "500" },
  weeks: { flexDirection: "row", gap: HEATMAP_CELL_GAP },
  week: { flex: 1, gap: HEATMAP_CELL_GAP },
  day: { aspectRatio: 1, borderRadius: 2 },
  swatch: { width: 10, height: 10, borderRadius: 2 },
  legacyLabel: { marginRight: space.s },
});
