/*
 * Explains a player's rating: the plays that count towards it, overall and per mode, with the
 * titles it earns and the player's place on the official board. The best plays are split three
 * times by the same steps, and the totals then feed the titles. Values from the board are
 * preferred where the player is on it.
 */
import type { PumbilityBreakdown, PumbilitySplit } from "@/api/records/pumbility";
import { askedPlayer, type Endpoints } from "../call.ts";
import { boardSize, boardsOf } from "../world/boards/players.ts";
import { ladderOf } from "../world/ladders.ts";
import { asPlay, type WorldPlay } from "../world/plays.ts";
import { ratedCharts, ratingOf, totalRating } from "../world/rating.ts";
import { competitiveLevel } from "../world/standings.ts";

/**
 * A missing rating is read as 0.
 */
const titleAt = (rating: number | null | undefined, mode?: string) => {
  const { current, next } = ladderOf(rating ?? 0, mode);
  return { current, next };
};

/**
 * Plays rated 0 are dropped before the cut, so fewer than ratedCharts may count. The total is
 * taken from the unrounded ratings, and rounding is left to the rows. An empty list gives an
 * average of 0.
 */
function splitOf(bests: readonly WorldPlay[]): PumbilitySplit {
  const rated = bests
    .map((play) => ({ play, rating: ratingOf(play) }))
    .filter(({ rating }) => rating > 0)
    .sort((a, b) => b.rating - a.rating)
    .slice(0, ratedCharts);
  const total = totalRating(rated.map(({ rating }) => rating));
  return {
    display_pumbility: total,
    pumbility_value: total,
    scores_counted: rated.length,
    average_rating: rated.length ? Math.round(total / rated.length) : 0,
    scores: rated.map(({ play, rating }, index) => ({
      ...asPlay(play),
      rating: Math.round(rating),
      rank_order: index + 1,
    })),
  };
}

/** What players' ratings rest on. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/piugame/pumbility/:user", (c) => {
    const player = askedPlayer(c, world());
    const bests = [...world().plays.bests(player.id).values()];
    // Each mode is cut on its own, so plays that miss the overall list can still count here.
    const ofMode = (mode: string) => splitOf(bests.filter(({ chart }) => chart.mode === mode));
    const [all, single, double] = [splitOf(bests), ofMode("Single"), ofMode("Double")];
    const board = boardsOf(world()).board("overall").slice(0, boardSize);
    // Players below the cut are not found: they get their computed rating and no ranking.
    const official = board.find((standing) => standing.player.account === player);
    // The threshold is the last rating on the shown board, or null for a player with no counted
    // plays. A competitive level of 0 is sent as null.
    return c.json({
      ...all,
      modes: { single, double },
      titles: {
        total: titleAt(all.display_pumbility),
        single: titleAt(single.display_pumbility, "Single"),
        double: titleAt(double.display_pumbility, "Double"),
      },
      official_pumbility: official?.rating ?? all.display_pumbility,
      ranking: official?.place,
      threshold: all.scores_counted ? board.at(-1)?.rating : null,
      singles_competitive_level: competitiveLevel(world(), player, "Single") || null,
      doubles_competitive_level: competitiveLevel(world(), player, "Double") || null,
    } satisfies PumbilityBreakdown);
  });
};
