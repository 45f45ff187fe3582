import type { Over20Chart } from "@/api/records/over20";
import { readWhole } from "@/lib/numbers";

export type ModeFilter = "all" | "single" | "double";

/** The parameters by which a link asks for a chart. */
export const chartParams = ["level", "chart_id", "chart_key", "song", "mode"] as const;

export type LinkedChart = Partial<Record<(typeof chartParams)[number], string>>;

const plain = (text: string | null | undefined) => (text ?? "").trim().toLowerCase();

/** The level to show: the wanted one or, where it has no boards, the nearest that has. */
export function fittingLevel(levels: readonly { level: number }[], wanted: number | undefined) {
  if (wanted === undefined) return levels[0]?.level;
  const distance = ({ level }: { level: number }) => Math.abs(level - wanted);
  return [...levels].sort((a, b) => distance(a) - distance(b))[0]?.level ?? wanted;
}

export function filterCharts(charts: readonly Over20Chart[], mode: ModeFilter, search: string) {
  const wanted = plain(search);
  return charts.filter(
    (chart) =>
      (mode === "all" || chart.mode === (mode === "single" ? "Single" : "Double")) &&
      plain(chart.song_title).includes(wanted),
  );
}

/** Only Latin letters, digits and Korean, since the boards and the song library write some titles differently. */
const loosely = (title: string) => title.replace(/[^a-z0-9\u3131-\uD79D]/g, "");

/** The chart that a link means: by its id, its key or else its title. */
export function findLinkedChart(charts: readonly Over20Chart[], link: LinkedChart) {
  const id = readWhole(link.chart_id);
  const named =
    (id && charts.find((chart) => Number(chart.chart_id) === id)) ||
    (link.chart_key && charts.find((chart) => chart.chart_key === link.chart_key));
  if (named) return named;
  if (!link.song) return undefined;

  const title = plain(link.song);
  const mode = plain(link.mode);
  const fitting = charts
    .filter((chart) => !mode || chart.mode?.toLowerCase() === mode)
    .map((chart) => ({ chart, title: (chart.song_title ?? "").toLowerCase() }));
  const loose = loosely(title);
  const match =
    fitting.find((each) => each.title === title) ??
    (loose ? fitting.find((each) => loosely(each.title) === loose) : undefined) ??
    (loose ? fitting.find((each) => loosely(each.title).startsWith(loose)) : undefined);
  return match?.chart;
}
