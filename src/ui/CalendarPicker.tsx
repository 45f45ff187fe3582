/*
 * Draws a month as a grid of days and reports the pressed one as a day key. The parent owns the
 * picked day, while the shown month is state in here, so picking and turning don't affect each
 * other. Days and months are compared as text, which works because their keys are zero-padded with
 * the year first.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { parseDayKey } from "@/lib/time/days";
import { buildMonthGrid, type GridDay, monthTitle, shiftMonth } from "@/lib/time/months";
import type { IconName } from "./glyphs";
import { IconButton } from "./IconButton";
import { Press } from "./Press";
import { Column, Row } from "./Row";
import { radius } from "./scale";
import { Txt } from "./Txt";
import { useTheme } from "./theme";
import { useDay } from "./useDay";
import { WeekHead } from "./WeekHead";

export type CalendarPickerProps = {
  /** The picked day as YYYY-MM-DD; empty for none. */
  value: string;
  onChange: (dayKey: string) => void;
  /** The first and the last day that can be picked. */
  minDay?: string;
  maxDay?: string;
  accent?: string;
  /**
   * Blocks the days, but the arrows still turn the months.
   */
  disabled?: boolean;
};

/** A month to pick one day from. It opens on the picked day's month; after that only the arrows turn it. */
export function CalendarPicker(props: CalendarPickerProps) {
  const { value, onChange, minDay, maxDay, accent, disabled = false } = props;
  const { theme } = useTheme();
  const today = useDay();
  // Read on the first render only. "2025-07-15" opens "2025-07"; a value that doesn't parse opens
  // today's month.
  const [month, setMonth] = useState(() =>
    (parseDayKey(value) === undefined ? today : value).slice(0, 7),
  );
  // An arrow is off when the month behind it has no day within the limits. With `minDay`
  // "2025-07-10" and July shown, "2025-06" is less than "2025-07", so there is no way back.
  const previous = shiftMonth(month, -1);
  const next = shiftMonth(month, 1);
  // Both limits can be picked themselves, and a missing one doesn't limit.
  const isOut = (key: string) => Boolean((minDay && key < minDay) || (maxDay && key > maxDay));
  return (
    <Column gap="s">
      <Row justify="space-between">
        <MonthArrow
          icon="chevron.left"
          label="Previous month"
          disabled={Boolean(minDay && previous < minDay.slice(0, 7))}
          onPress={() => setMonth(previous)}
        />
        <Txt kind="heading" aria-live="polite">
          {monthTitle(month)}
        </Txt>
        <MonthArrow
          icon="chevron.right"
          label="Next month"
          disabled={Boolean(maxDay && next > maxDay.slice(0, 7))}
          onPress={() => setMonth(next)}
        />
      </Row>
      <WeekHead names={["Mo", "Tu", "We", "Th", "Fr", "Sa", "Su"]} />
      <View style={styles.week}>
        {buildMonthGrid(parseDayKey(`${month}-01`) as number, today).map((day) => (
          <DayCell
            key={day.key}
            day={day}
            selected={day.key === value}
            disabled={disabled || isOut(day.key)}
            accent={accent ?? theme.accent}
            onPress={() => onChange(day.key)}
          />
        ))}
      </View>
    </Column>
  );
}

type MonthArrowProps = { icon: IconName; label: string; disabled: boolean; onPress: () => void };

const MonthArrow = (props: MonthArrowProps) => (
  <IconButton {...props} size={16} box={28} dim={0.6} style={props.disabled && styles.off} />
);

type DayCellProps = {
  day: GridDay;
  selected: boolean;
  disabled: boolean;
  accent: string;
  onPress: () => void;
};

/**
 * The label is the full key, since the number alone can occur twice in a grid that shows
 * neighbouring months. The picked style comes after today's, so it fills the cell when both apply.
 * For "2025-07-05" the text is 5, without the zero.
 */
function DayCell({ day, selected, disabled, accent, onPress }: DayCellProps) {
  return (
    <Press
      label={day.key}
      selected={selected}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.column,
        styles.day,
        day.isToday && { borderColor: accent },
        selected && { borderColor: accent, backgroundColor: accent },
      ]}
    >
      <Txt
        kind="label"
        tabular
        weight={selected ? "900" : undefined}
        color={selected ? "textOnAccent" : day.inMonth ? "text" : "textDim"}
        style={disabled && styles.off}
      >
        {Number(day.key.slice(8))}
      </Txt>
    </Press>
  );
}

/**
 * Seven columns of 14.28% make 99.96%, so a week fits in one line and the eighth day wraps. The
 * transparent border holds the room for today's ring, which would otherwise shift the number.
 */
const styles = StyleSheet.create({
  // Phones stretch a day out of its shape otherwise.
  week: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start" },
  column: { width: "14.28%" },
  day: {
    aspectRatio: 1.15,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
    borderWidth: 1.5,
    borderColor: "transparent",
  },
  off: { opacity: 0.3 },
});
