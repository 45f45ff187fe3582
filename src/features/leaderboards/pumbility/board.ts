import type {
  PumbilityBoardPage,
  PumbilityBoardRow,
  PumbilityMetric,
  PumbilityViewerStanding,
} from "@/api/records/boards";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { roundedAge } from "@/lib/time/ages";
import { readTime } from "@/lib/time/instants";

const figureLabels = {
  overall: "Pumbility",
  singles: "S. Pumbility",
  doubles: "D. Pumbility",
} as const;

/** Whole ratings come without decimals: "812", "812.50". */
function formatPumbility(value: unknown) {
  const rating = readNumber(value);
  return formatNumber(rating, Number.isInteger(rating) ? 0 : 2);
}

export const pumbilityFigure = (
  record: PumbilityBoardRow | PumbilityViewerStanding,
  metric: PumbilityMetric,
) => formatPumbility(record[`${metric}_pumbility`]);

/** How old the board is, in its nearest unit: "59m ago", "47h ago", "2d ago". */
export function relativeAge(value: string | null | undefined, now: number) {
  const time = readTime(value);
  return Number.isNaN(time) ? "" : roundedAge(time, now, { hours: 48 });
}

const aged = (text: string, what: string, time: string | null | undefined, now: number) => {
  const age = relativeAge(time, now);
  return age ? `${text} · ${what} ${age}` : text;
};

/** What the board tells the viewer of their own rank; nothing for those without one. */
export function viewerCard(board: PumbilityBoardPage, metric: PumbilityMetric, now: number) {
  const { current_user: own, official_rank: official, snapshot } = board;
  if (own?.sort_rank) {
    // The board is older than the viewer's latest scores.
    const isProjected = !own.global_rank || own.sort_rank !== own.global_rank;
    const place = own.global_rank
      ? `official board #${own.global_rank}`
      : "not on the official board";
    const source = isProjected
      ? `Projected from your live Pumbility · ${place}`
      : "Rank from the PIUGAME board";
    return {
      rank: `${isProjected ? "≈" : ""}#${own.sort_rank}`,
      name: own.username,
      line: `${figureLabels[metric]} ${pumbilityFigure(own, metric)}`,
      rise: own.global_rank_delta,
      footnote: aged(source, "updated", snapshot?.synced_at, now),
    };
  }
  if (!official?.rank) return undefined;
  return {
    rank: `#${official.rank}`,
    line: aged("Live from PIUGAME", "synced", official.synced_at, now),
    footnote: "The board below is an older snapshot, so you may not appear in it yet.",
  };
}

/** The averages below a player's name. The board of Doubles has none of its own. */
export function averages(row: PumbilityBoardRow, metric: PumbilityMetric) {
  const [grade, level] =
    metric === "singles"
      ? [row.singles_average_grade, row.singles_average_level]
      : [row.overall_average_grade, row.overall_average_level];
  return {
    grade: grade && grade !== "--" ? grade : undefined,
    level: readNumber(level) > 0 ? `Lv ${formatNumber(level, 1)}` : undefined,
  };
}
