import { isSameId } from "@/api/address";
import type { NewListItem } from "@/api/records/lists";
import type { ChartPlayRecord } from "@/api/records/songs";
import type { Library } from "@/kit/chart/songLibrary";
import type { Replay } from "@/kit/score/shownPlay";
import { minutesAndSeconds } from "@/lib/time/ages";
import { links } from "@/shell/links";
import { type ChartFacts, type CleanDetail, cleanChart } from "./clean";

/** The leaderboards have no charts below this level. */
const lowestBoardLevel = 20;

/** "Double 20", or whichever of the two is known. */
const modeAndLevel = ({ mode, level }: ChartFacts) => [mode, level].filter(Boolean).join(" ");

/** "Paper Lantern · Double 20" */
export const chartLine = (chart: ChartFacts) =>
  [chart.title, modeAndLevel(chart)].filter(Boolean).join(" · ");

/** What the cached library knows about a chart before its own record has loaded. */
export function chartFromLibrary(library: Library | undefined, chartId: number) {
  for (const { title, artist, jacket_url, charts } of library?.songs ?? []) {
    const chart = charts.find(({ chart_id }) => isSameId(chart_id, chartId));
    if (chart) {
      const { mode, level, plays_like } = chart;
      return cleanChart({ title, artist, jacket_url, mode, level, plays_like });
    }
  }
  return undefined;
}

/** "2:05" */
export function lengthLabel(seconds: unknown) {
  if (typeof seconds !== "number" || !(seconds > 0)) return undefined;
  return minutesAndSeconds(seconds);
}

/** The chart's page on the leaderboards, if they have one for its level. */
export function leaderboardPath(chartId: number, { title, mode, level }: ChartFacts) {
  if (level < lowestBoardLevel) return undefined;
  return links.leaderboards({ tab: "over20", level, chart_id: chartId, song: title, mode });
}

type ViewersPart = Pick<CleanDetail, "user_summary" | "user_youtube_url">;

/** The video that the viewer has linked to the chart, else the replay of one of their plays. */
export function viewerReplay(chart: ChartFacts, viewers: ViewersPart): Replay | undefined {
  const played = viewers.user_summary?.highest_replay;
  const url = viewers.user_youtube_url || played?.url;
  if (!url) return undefined;
  return { url, title: chartLine(chart), playId: url === played?.url ? played.play_id : undefined };
}

/** The chart as it is saved to a list, with the viewer's best at that time. */
export function listItem(
  chartId: number,
  chart: ChartFacts,
  best: ChartPlayRecord | null | undefined,
  addedAt: number,
): NewListItem {
  return {
    chartId,
    songTitle: chart.title,
    artist: chart.artist,
    mode: chart.mode,
    level: chart.level,
    jacketUrl: chart.jacket_url,
    originalScore: best?.score ?? 0,
    originalGrade: best?.grade ?? "",
    hadPass: Number(best?.score) > 0,
    target: "PASS",
    addedAt,
  };
}
