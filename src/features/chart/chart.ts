import type { ChartDetail, NewListItem, SongLibrary } from "@/api/records/songs";
import type { Replay } from "@/kit/score/playViewer";
import { links } from "@/shell/links";

export type ChartFacts = NonNullable<ChartDetail["chart"]>;

/** The lowest level whose players the leaderboards list. */
const lowestBoardLevel = 20;

/** "Double 20"; without a level or a mode, what is left of it. */
export const modeAndLevel = ({ mode, level }: ChartFacts) => [mode, level || ""].join(" ").trim();

/** "Paper Lantern · Double 20" */
export const chartLine = (chart: ChartFacts) =>
  [chart.title, modeAndLevel(chart)].filter(Boolean).join(" · ");

/** What the cached catalogue can tell of a chart before its own record is there. */
export function chartFromLibrary(
  library: SongLibrary | undefined,
  chartId: number,
): ChartFacts | undefined {
  for (const { title, artist, jacket_url, charts } of library?.songs ?? []) {
    const chart = charts?.find(({ chart_id }) => String(chart_id) === String(chartId));
    if (chart) {
      const { mode, level, plays_like } = chart;
      return { title, artist, jacket_url, mode, level, plays_like };
    }
  }
  return undefined;
}

/** "2:05" */
export function lengthLabel(seconds: unknown) {
  if (typeof seconds !== "number" || !(seconds > 0)) return undefined;
  return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, "0")}`;
}

/** The chart's place on the leaderboards; none for a chart that is too easy for them. */
export function leaderboardPath(chartId: number, { title, mode, level }: ChartFacts) {
  if (!(Number(level) >= lowestBoardLevel)) return undefined;
  return links.leaderboards({
    tab: "over20",
    level,
    chart_id: chartId,
    song: title ?? "",
    mode: mode ?? "",
  });
}

/** The video that the viewer has put on the chart themselves, else that of their best play that has one. */
export function viewerReplay(detail: ChartDetail): Replay | undefined {
  const { chart = {}, user_youtube_url, user_summary } = detail;
  const played = user_summary?.highest_replay;
  const url = user_youtube_url || played?.url;
  if (!url) return undefined;
  return { url, title: chartLine(chart), playId: url === played?.url ? played.play_id : undefined };
}

/** The chart as it goes into a list, with what the viewer holds on it at that time. */
export function listItem(chartId: number, detail: ChartDetail, addedAt: number): NewListItem {
  const { chart = {}, user_summary } = detail;
  const best = user_summary?.best;
  return {
    chartId,
    songTitle: chart.title ?? "",
    artist: chart.artist ?? "",
    mode: chart.mode ?? "",
    level: chart.level ?? 0,
    jacketUrl: chart.jacket_url ?? "",
    originalScore: best?.score ?? 0,
    originalGrade: best?.grade ?? "",
    hadPass: Number(best?.score) > 0,
    target: "PASS",
    addedAt,
  };
}
