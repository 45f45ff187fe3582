import type { Chart } from "@/api/records/songs";
import { displaySongTitle } from "@/i18n/songTitles";
import { spokenChart } from "@/kit/chart/modes";
import { playsLikeSentence } from "@/kit/chart/playsLike";
import { type GradeTier, getGradeDisplayLabel, getGradeTier } from "@/kit/grade/grades";
import { readWhole } from "@/lib/numbers";
import { hasScoredPass } from "../sections";

/** Around the cells of a section. */
export const BODY_PADDING = 8;
export const CELL_GAP = 4;

/** The size of a chart so that `perRow` of them fill a section. Zero before the section is measured. */
export function cellSize(sectionWidth: number, perRow: number) {
  const room = sectionWidth - 2 * BODY_PADDING - CELL_GAP * (perRow - 1);
  const width = Math.max(0, Math.floor(room / perRow));
  return { width, height: Math.round(0.625 * width) };
}

/** The height of a section's charts, even before they are drawn. */
export function gridHeight(charts: number, perRow: number, cellHeight: number) {
  const rows = Math.ceil(charts / perRow);
  return 2 * BODY_PADDING + rows * (cellHeight + CELL_GAP) - CELL_GAP;
}

/** In percent of the full score: "98.5". */
export const formatScoreOverlay = (score: unknown) => (readWhole(score) / 10_000).toFixed(1);

const SCORE_FILL_COLORS: Readonly<Record<GradeTier, `#${string}`>> = {
  sss: "#5DBFFC",
  ss: "#FFB024",
  s: "#FFB024",
  aaa: "#BFBFBF",
  aa: "#A8631C",
  a: "#754B1A",
  b: "#888888",
  c: "#888888",
  d: "#5A5A5A",
  f: "#5A5A5A",
};

export const getScoreFill = (grade: unknown, score: unknown) =>
  SCORE_FILL_COLORS[getGradeTier(grade, score ?? 0)];

type Shown = { showPlaysLike: boolean; displayMode: "grade" | "score" };

/** A chart for those who don't see its cell: "Paper Lantern, Double 20, plays like a D20.8, grade S+". */
export function spokenCell(chart: Chart, { showPlaysLike, displayMode }: Shown) {
  const { title, mode, level, plays_like, best_grade, best_score } = chart;
  return [
    displaySongTitle(title),
    spokenChart(mode, level),
    showPlaysLike && playsLikeSentence(mode, level, plays_like),
    hasScoredPass(chart) &&
      (displayMode === "score"
        ? `score ${formatScoreOverlay(best_score)}`
        : `grade ${getGradeDisplayLabel(best_grade, best_score)}`),
  ]
    .filter(Boolean)
    .join(", ");
}
