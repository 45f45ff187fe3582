import type { Play } from "@/api/records/plays";
import type { ChartDetail, ChartPlayRecord, FriendRecord, Phoenix1Best } from "@/api/records/songs";
import { toPlay } from "@/kit/score/toPlay";
import { readNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time";
import type { ChartFacts } from "../chart";

/** Digits in groups, as the phone's language writes them. */
export const fmtNum = (value: unknown) => readNumber(value).toLocaleString();

/** The day of a play. A bare day is that day wherever the phone is. */
export function formatDate(value: string | null | undefined) {
  const text = String(value ?? "").trim();
  const time = readTime(text);
  if (Number.isNaN(time)) return text.slice(0, 10);
  return new Date(time).toLocaleDateString(undefined, {
    year: "numeric",
    month: "short",
    day: "numeric",
    ...(text.length === 10 && { timeZone: "UTC" }),
  });
}

/** What can't be dated comes last. */
export function newestFirst(history: readonly ChartPlayRecord[]) {
  const timeOf = ({ date_played }: ChartPlayRecord) => readTime(date_played) || 0;
  return [...history].sort((a, b) => timeOf(b) - timeOf(a));
}

/** What the score card is told of the chart that a play belongs to. */
const chartPart = (chartId: number, chart: ChartFacts): Play => ({
  song_title: chart.title,
  mode: chart.mode,
  level: chart.level,
  chart_id: chartId,
  jacket_url: chart.jacket_url,
  song_duration_s: chart.duration_seconds,
});

/** One of the viewer's own plays. */
export const ownPlay = (
  chartId: number,
  { chart = {}, user_summary }: ChartDetail,
  record: ChartPlayRecord,
  viewer: string | undefined,
) =>
  toPlay(record, {
    ...chartPart(chartId, chart),
    ...user_summary?.user,
    user_id: viewer,
    play_id: record.id,
  });

export const friendPlay = (chartId: number, chart: ChartFacts, { user, best }: FriendRecord) =>
  toPlay(best, {
    ...chartPart(chartId, chart),
    user_id: user.id,
    username: user.username,
    avatar: user.avatar,
    play_id: best.id,
  });

/** Shown at the level that it was played at, and without a rating or an id: it counts no more. */
export const phoenix1Play = (chartId: number, chart: ChartFacts, best: Phoenix1Best) =>
  toPlay(best, {
    ...chartPart(chartId, chart),
    play_id: undefined,
    level: best.original_level || chart.level,
    era_label: "PHOENIX 1",
  });
