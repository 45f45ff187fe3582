import type { Figure } from "@/api/records/plays";
import { readNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";
import { monthNames } from "@/lib/time/dates";
import { utcDayKey } from "@/lib/time/days";
import { dayMs, readTime } from "@/lib/time/instants";

export const HEATMAP_ROW_LABEL_WIDTH = 26;
export const HEATMAP_CELL_GAP = 3;
export const HEATMAP_MIN_CELL = 6;
/** Until the width is known. */
const HEATMAP_FALLBACK_CELL = 12;

/** The side of a day's square if all weeks are to fit into the width. */
export function heatmapCellSize(
  width: number,
  weeks: number,
  rowLabelWidth = HEATMAP_ROW_LABEL_WIDTH,
  gap = HEATMAP_CELL_GAP,
) {
  const isKnown = Number.isFinite(width) && width > 0 && Number.isFinite(weeks) && weeks > 0;
  if (!isKnown) return HEATMAP_FALLBACK_CELL;
  return Math.max(HEATMAP_MIN_CELL, (width - rowLabelWidth - (weeks - 1) * gap) / weeks);
}

/** The width of the whole heatmap, with the names of the weekdays. */
export const heatmapGridWidth = (
  cellSize: number,
  weeks: number,
  rowLabelWidth = HEATMAP_ROW_LABEL_WIDTH,
  gap = HEATMAP_CELL_GAP,
) => weeks * cellSize + (weeks - 1) * gap + rowLabelWidth;

/** How many weeks fit. The squares don't get smaller than the minimum, so it may be fewer than asked for. */
export function shownWeeks(width: number, weeks: number) {
  if (!(width > 0)) return weeks;
  const step = heatmapCellSize(width, weeks) + HEATMAP_CELL_GAP;
  // The sizes are fractions: a hair less than a whole week is one.
  const fitting = Math.floor((width - HEATMAP_ROW_LABEL_WIDTH + HEATMAP_CELL_GAP) / step + 0.01);
  return Math.min(weeks, Math.max(1, fitting));
}

export type DayCount = { day: string; count: Figure };

type HeatmapDay = {
  /** YYYY-MM-DD, in UTC. */
  key: string;
  count: number;
  /** Plays of the game's earlier version. */
  legacyCount: number;
  /** The instant of its midnight. */
  date: number;
};

export type MonthMarker = { col: number; label: string };

const isDayKey = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text);

/** The service's usual form, in UTC, begins with its day. */
const usualForm = /^(20\d\d-[01]\d-[0-3]\d)(?: [0-2]\d:[0-5]\d:[0-5]\d)?$/;

/**
 * The UTC day to which a play belongs, wherever the phone is; empty for a time that can't be read. A year has thousands of
 * plays, so that a date is built only where the text doesn't tell the day.
 */
export const playDayKey = (playedAt: string | null | undefined) =>
  usualForm.exec(playedAt ?? "")?.[1] ?? utcDayKey(readTime(playedAt));

function countDays(plays: HeatmapPlays["dates"], counts: HeatmapPlays["dayCounts"]) {
  const days = new Map<string, number>();
  const add = (day: string, count: number) => {
    if (isDayKey(day)) days.set(day, (days.get(day) ?? 0) + count);
  };
  for (const playedAt of plays ?? []) add(playDayKey(playedAt), 1);
  for (const { day, count } of recordsIn(counts)) add(String(day).slice(0, 10), readNumber(count));
  return days;
}

/** One for each month, over its first Sunday. Too close to the next, there is no room for its name. */
function markMonths(weeks: readonly HeatmapDay[][]): MonthMarker[] {
  const monthOf = (week?: HeatmapDay[]) => week?.[0] && new Date(week[0].date).getUTCMonth();
  const markers = weeks.flatMap((week, col) => {
    const month = monthOf(week) ?? 0;
    return month === monthOf(weeks[col - 1]) ? [] : { col, label: monthNames[month] ?? "" };
  });
  return markers.filter(({ col }, place) => {
    const next = markers[place + 1];
    return !next || next.col - col >= 3;
  });
}

export type HeatmapPlays = {
  /** When each play was: a day, or a time of the service. */
  dates?: readonly string[] | null;
  dayCounts?: readonly DayCount[] | null;
  legacyDayCounts?: readonly DayCount[] | null;
  weeks?: number;
  /** Any day of the last week, as YYYY-MM-DD; today unless given. */
  endDay?: string | null;
};

export const HEATMAP_WEEKS = 26;

const dayOf = (instant: number) => Math.floor(instant / dayMs);

/** The first Sunday of this many whole weeks, of which the last one holds the day. Days are counted from 1970. */
const firstSunday = (last: number, weeks: number) =>
  last - new Date(last * dayMs).getUTCDay() - (weeks - 1) * 7;

/** The years, in UTC, of which a heatmap that ends today shows something, latest first. */
export function heatmapYears(now: number) {
  const yearOf = (instant: number) => new Date(instant).getUTCFullYear();
  const first = firstSunday(dayOf(now), HEATMAP_WEEKS) * dayMs;
  return [...new Set([yearOf(now), yearOf(first)])];
}

/** Counts the plays of each day, for whole weeks from Sunday to Saturday, oldest first. */
export function buildHeatmap(plays: HeatmapPlays, now = Date.now()) {
  const counts = countDays(plays.dates, plays.dayCounts);
  const legacyCounts = countDays(null, plays.legacyDayCounts);
  const end = isDayKey(plays.endDay ?? "") ? readTime(plays.endDay) : Number.NaN;
  const length = plays.weeks ?? HEATMAP_WEEKS;
  const first = firstSunday(dayOf(Number.isNaN(end) ? now : end), length);

  const weeks = Array.from({ length }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday): HeatmapDay => {
      const date = (first + week * 7 + weekday) * dayMs;
      const key = utcDayKey(date);
      return { key, date, count: counts.get(key) ?? 0, legacyCount: legacyCounts.get(key) ?? 0 };
    }),
  );
  const days = weeks.flat();
  return {
    weeks,
    months: markMonths(weeks),
    max: days.reduce((most, { count }) => Math.max(most, count), 0),
    legacyMax: days.reduce((most, { legacyCount }) => Math.max(most, legacyCount), 0),
  };
}

type Heatmap = ReturnType<typeof buildHeatmap>;

type HeatmapColors = { color: string; legacyColor: string; empty: string };

/** Stronger the closer the value is to the maximum. Takes colours of six digits. */
function shade(value: number, maximum: number, color: string, empty: string) {
  if (!(value > 0)) return empty;
  const share = maximum > 0 ? value / maximum : 1;
  if (share >= 0.75) return color;
  return color + (share < 0.25 ? "40" : share < 0.5 ? "80" : "c0");
}

const isLegacyOnly = ({ count, legacyCount }: HeatmapDay) => count <= 0 && legacyCount > 0;

export const dayColor = (day: HeatmapDay, { max, legacyMax }: Heatmap, colors: HeatmapColors) =>
  isLegacyOnly(day)
    ? shade(day.legacyCount, legacyMax, colors.legacyColor, colors.empty)
    : shade(day.count, max, colors.color, colors.empty);

/** From none to the most. */
export const legendColors = ({ max }: Heatmap, { color, empty }: HeatmapColors) =>
  [0, 0.25, 0.5, 0.75, 1].map((share) =>
    shade(Math.ceil(share * Math.max(1, max)), max, color, empty),
  );

export const dayInWords = (day: HeatmapDay, legacyLabel?: string) =>
  isLegacyOnly(day)
    ? `${day.legacyCount} ${legacyLabel || "archive"} plays on ${day.key}`
    : `${day.count} plays on ${day.key}`;
