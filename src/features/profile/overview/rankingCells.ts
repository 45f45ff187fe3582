import type { PlayerRankings } from "@/api/records/progress";
import { readNumber } from "@/lib/numbers";

type RankingCell = {
  label: string;
  /** "Top 5%" */
  value: string;
  /** The leaderboard behind it. */
  board?: { mode: string; level: number };
};

/** Where the player stands by rating, and at the four levels at which they stand best. */
export function rankingCells({
  pumbility_percentile,
  level_percentiles = [],
}: PlayerRankings): RankingCell[] {
  const rating = readNumber(pumbility_percentile);
  const levels = level_percentiles
    .map((entry) => ({ ...entry, behind: readNumber(entry.percentile) }))
    .filter(({ behind }) => behind > 0)
    .sort((a, b) => b.behind - a.behind)
    .slice(0, 4)
    .map(({ mode, level, behind }) => ({
      label: `${mode === "Single" ? "S" : "D"}${level ?? ""}`,
      value: `Top ${Math.max(1, Math.round(100 - behind))}%`,
      board: mode && readNumber(level) > 0 ? { mode, level: readNumber(level) } : undefined,
    }));
  return rating === 0
    ? levels
    : [{ label: "PUMBILITY", value: `Top ${Math.round(100 - rating)}%` }, ...levels];
}
