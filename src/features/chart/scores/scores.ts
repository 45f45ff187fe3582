import type { Play } from "@/api/records/plays";
import type { ChartPlayRecord, FriendRecord, Phoenix1Best } from "@/api/records/songs";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { getPlateName } from "@/kit/grade/plates";
import { toPlay } from "@/kit/score/toPlay";
import { formatNumber } from "@/lib/figures";
import { formatDate } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";
import type { ChartFacts } from "../clean";

/** What isn't a date takes no more room than one. */
export function dayPlayed(value: string | null | undefined) {
  const text = String(value ?? "").trim();
  return formatDate(text, text.slice(0, 10));
}

/** Plays without a readable date come last. */
export function newestFirst(history: readonly ChartPlayRecord[]) {
  const timeOf = ({ date_played }: ChartPlayRecord) => readTime(date_played) || 0;
  return [...history].sort((a, b) => timeOf(b) - timeOf(a));
}

/** "986,358, grade S+, Marvelous game", for screen readers. */
export function spokenScore({ score, grade, plate, is_stage_break }: ChartPlayRecord) {
  return [
    is_stage_break ? "Stage break" : formatNumber(score),
    `grade ${getGradeDisplayLabel(grade, score)}`,
    getPlateName(plate).toLowerCase(),
  ]
    .filter(Boolean)
    .join(", ");
}

const chartPart = (chartId: number, chart: ChartFacts): Play => ({
  song_title: chart.title,
  mode: chart.mode,
  level: chart.level,
  chart_id: chartId,
  jacket_url: chart.jacket_url,
  song_duration_s: chart.duration_seconds,
});

type Player = Pick<Partial<FriendRecord["user"]>, "id" | "username" | "avatar">;

/** A player's own score on the chart, as the score card needs it. */
export const playBy = (
  { id, username, avatar }: Player,
  chartId: number,
  chart: ChartFacts,
  record: ChartPlayRecord,
) =>
  toPlay(record, {
    ...chartPart(chartId, chart),
    user_id: id,
    username,
    avatar,
    play_id: record.id,
  });

/** Shown at the level it was played at, without a rating or an id: it no longer counts. */
export const phoenix1Play = (chartId: number, chart: ChartFacts, best: Phoenix1Best) =>
  toPlay(best, {
    ...chartPart(chartId, chart),
    play_id: undefined,
    level: best.original_level || chart.level,
    era_label: "PHOENIX 1",
  });
