/*
 * Decides the order of watched players and words their standing. Ranking and wording both read a
 * player's standings by board, and both take a rank of 0 like a missing one. The wording falls
 * back step by step: rank, pumbility without a rank, ranks on other boards, OVER charts, nothing.
 */
import type { PumbilityMetric } from "@/api/records/boards";
import type { PlayerSearchHit, WatchlistPlayer } from "@/api/records/watchlists";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";

/**
 * The order counts beyond the switch: it is also the order in which a note names the other boards.
 */
export const rankings = [
  { value: "overall", label: "Total", accessibilityLabel: "Total ranking" },
  { value: "singles", label: "Singles", accessibilityLabel: "Singles ranking" },
  { value: "doubles", label: "Doubles", accessibilityLabel: "Doubles ranking" },
] as const satisfies { value: PumbilityMetric; label: string; accessibilityLabel: string }[];

const rankingLabel = (metric: PumbilityMetric) =>
  rankings.find(({ value }) => value === metric)?.label;

/** Behind everybody who has a rank. */
const unranked = Number.MAX_SAFE_INTEGER;

/** By rank, then those without one by their best rank on another board, and at the end by name. */
export function rankPlayers(players: readonly WatchlistPlayer[], metric: PumbilityMetric) {
  // Null, undefined and 0 all become the unranked value, so missing standings need no care in the
  // sort.
  const rankOn = (player: WatchlistPlayer, board: PumbilityMetric) =>
    player.standings?.[board]?.rank || unranked;
  const others = rankings.map(({ value }) => value).filter((value) => value !== metric);
  return players
    .map((player) => ({
      player,
      rank: rankOn(player, metric),
      otherRank: Math.min(...others.map((board) => rankOn(player, board))),
    }))
    .sort((a, b) => {
      // Goes on to the next rule only if both are unranked. Two players who share rank 7 give 0
      // here and keep their given order, whatever their other ranks are.
      if (a.rank !== b.rank || a.rank !== unranked) return a.rank - b.rank;
      // The same pattern for the best other rank: with 15 and 1 elsewhere, 1 counts.
      if (a.otherRank !== b.otherRank || a.otherRank !== unranked) return a.otherRank - b.otherRank;
      return (a.player.player_name ?? "").localeCompare(b.player.player_name ?? "");
    })
    .map(({ player }) => player);
}

type StandingLine = {
  figures?: string;
  note?: string;
  /** Places gained since the board before. */
  rise?: number | null;
};

/** What a watchlist says of a player on one board. */
export function standingLine(player: WatchlistPlayer, metric: PumbilityMetric): StandingLine {
  const standing = player.standings?.[metric];
  const board = `the ${rankingLabel(metric)} top 1,000`;
  // The rise needs a previous rank; without one the delta is withheld, even if it was sent.
  if (standing?.rank) {
    return {
      figures: `#${standing.rank} · ${fmtNum(standing.pumbility, 2)}`,
      rise: standing.prev_rank ? standing.rank_delta : undefined,
    };
  }
  if (standing?.pumbility) {
    const source = standing.source === "tavoro_sync" ? "their Tavoro sync" : "official";
    return {
      figures: fmtNum(standing.pumbility, 2),
      note: `${source} · outside ${board}`,
    };
  }
  // The chosen board can't turn up here, since a rank on it has returned above.
  const elsewhere = rankings.filter(({ value }) => player.standings?.[value]?.rank);
  if (elsewhere.length) {
    const names = elsewhere.map(({ label }) => label).join(" & ");
    return { note: `Not in ${board} · ranked in ${names}` };
  }
  const charts = player.over_board_charts ?? 0;
  return {
    note: charts
      ? `Outside the top 1,000 · on ${plural(charts, "OVER chart")}`
      : "No board placing yet",
  };
}

/** Where a player who was searched for can be found. */
export function hitLine({ best_rank, pumbility, is_local_user }: PlayerSearchHit) {
  // A best rank wins over everything else; the pumbility joins it unless it is 0 or missing.
  if (best_rank) return `#${best_rank}${pumbility ? ` · ${fmtNum(pumbility, 2)}` : ""}`;
  return is_local_user ? "Tavoro player" : "On the OVER boards";
}
