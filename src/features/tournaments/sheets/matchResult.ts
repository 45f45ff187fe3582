import { isSameId } from "@/api/address";
import type { PlayedChart, TournamentMatch } from "@/api/records/tournaments";
import { isGauntlet } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";

/** Of every win in a tournament, whatever the theme. */
export const WIN_COLOR = "emerald";

/** A score, if there is one: nobody has scored 0 only because nothing was entered. */
const readScore = (value: unknown) =>
  value == null || value === "" || Number.isNaN(Number(value)) ? undefined : Number(value);

/** Both scores of a played chart, and who won it. What was recorded as the winner comes before the scores. */
export function chartResult(chart: PlayedChart, match: TournamentMatch) {
  const p1 = readScore(chart.p1_score);
  const p2 = readScore(chart.p2_score);
  const recorded = chart.song_winner_id;
  const higher = p1 === undefined || p2 === undefined || p1 === p2 ? undefined : p1 > p2;
  const byScore = higher === undefined ? undefined : higher ? "p1" : "p2";
  const winner =
    recorded === "p1" || isSameId(recorded, match.player1_id)
      ? "p1"
      : recorded === "p2" || isSameId(recorded, match.player2_id)
        ? "p2"
        : recorded === "tie"
          ? undefined
          : byScore;
  return { p1, p2, winner };
}

/** The scores of all charts added up; nothing before there are any. */
export function scoreTotals(match: TournamentMatch) {
  const p1 = readScore(match.scores?.p1_total);
  const p2 = readScore(match.scores?.p2_total);
  if (p1 !== undefined && p2 !== undefined && (p1 || p2)) return { p1, p2 };
  const results = (match.played_songs ?? []).map((chart) => chartResult(chart, match));
  if (results.every((result) => result.p1 === undefined && result.p2 === undefined)) {
    return undefined;
  }
  return {
    p1: results.reduce((sum, result) => sum + (result.p1 ?? 0), 0),
    p2: results.reduce((sum, result) => sum + (result.p2 ?? 0), 0),
  };
}

/** "Round 2 · Lv.18-21", "Gauntlet Step 3 · Lv.20-20". `step` is what a rung of the gauntlet is called. */
export function matchTitle(match: TournamentMatch, gauntletMatches: number, step: string) {
  const { gauntlet_order, round_number } = match;
  const { difficulty_min: min, difficulty_max: max } = match;
  const isLastRung = readNumber(gauntlet_order) === gauntletMatches;
  const rung = isLastRung ? "Gauntlet Final" : `${step} ${gauntlet_order ?? "?"}`;
  const round = round_number ? `Round ${round_number}` : "";
  const levels = min || max ? `Lv.${min ?? "?"}-${max ?? "?"}` : "";
  const place = isGauntlet(match) ? rung : round;
  return [place, levels].filter(Boolean).join(" · ") || "Match";
}
