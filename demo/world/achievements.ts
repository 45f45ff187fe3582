/*
 * Turns a fixed plan into series of tiers and tells which of them a player has reached. The key of
 * a series picks a function that measures the player's plays, and that value is held against each
 * tier. Nothing is stored for a player: awards are worked out anew on each call, so passing other
 * scores shows what was held before some plays.
 */
import type { EarnedAchievement } from "@/api/records/profile";
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { Plays } from "./plays.ts";
import { pumbilityOf } from "./users.ts";
import type { World } from "./world.ts";

/** The world as it is, or as it was before some plays. */
type Scores = { plays: Pick<Plays, "of" | "bests"> };

/**
 * The threshold is what the tier asks for and awardedFrom is what decides who holds it. A changed
 * threshold gives or takes nothing until awardedFrom follows.
 */
type Tier = {
  id: number;
  threshold: number;
  name: string;
  description: string;
  image: string;
  /** The threshold by which it was last awarded; infinite until the series is evaluated. */
  awardedFrom: number;
};

export type Series = {
  id: number;
  /** Names what is measured, if it is one of `measures`. */
  key: string;
  name: string;
  description: string;
  /**
   * In rising order of threshold: the next tier is found as the first in the list that asks for
   * more.
   */
  tiers: Tier[];
};

const measures: Record<string, (player: Account, scores: Scores) => number> = {
  songs_played: ({ id }, { plays }) => plays.of(id).length,
  charts_cleared: ({ id }, { plays }) => plays.bests(id).size,
  // Rounded, so 999.5 already reaches a tier at 1,000.
  pumbility: (player, scores) => Math.round(pumbilityOf(scores, player)),
  // Modes are not told apart: a Single and a Double of level 18 count as one level.
  levels_cleared: ({ id }, { plays }) =>
    new Set([...plays.bests(id).values()].map(({ chart }) => chart.level)).size,
};

/**
 * A series may come without tiers, as the last one does; it is measured but awards nothing.
 */
const planned: readonly (readonly [
  key: string,
  name: string,
  description: string,
  emblem: string,
  ...tiers: (readonly [threshold: number, name: string, description: string])[],
])[] = [
  [
    "songs_played",
    "Dedication",
    "Songs played since the first import",
    "arrow",
    [1, "First steps", "Play a song"],
    [100, "Warm shoes", "Play 100 songs"],
    [1000, "Worn soles", "Play 1,000 songs"],
    [5000, "Resoled", "Play 5,000 songs"],
  ],
  [
    "charts_cleared",
    "Collector",
    "Different charts with a score",
    "stack",
    [50, "Sampler", "Clear 50 charts"],
    [250, "Explorer", "Clear 250 charts"],
    [1000, "Completionist", "Clear 1,000 charts"],
  ],
  [
    "pumbility",
    "Pumbility",
    "",
    "peak",
    [1000, "On the board", "Reach 1,000 Pumbility"],
    [10_000, "Five figures", "Reach 10,000 Pumbility"],
    [20_000, "High rise", "Reach 20,000 Pumbility"],
  ],
  ["levels_cleared", "All-rounder", "Different levels with a score", ""],
];

export const achievementSeriesOf = kept(() => {
  const nextId = createIds("achievement series");
  const nextTier = createIds("achievement tier");
  // Places count from 0, so "Warm shoes", the second tier of its series, gets the picture
  // "arrow-1.svg".
  const all = planned.map(
    ([key, name, description, emblem, ...tiers]): Series => ({
      id: nextId(),
      key,
      name,
      description,
      tiers: tiers.map(([threshold, tier, about], place) => ({
        id: nextTier(),
        threshold,
        name: tier,
        description: about,
        image: `/pictures/badge/${emblem}-${place}.svg`,
        awardedFrom: threshold,
      })),
    }),
  );
  // The counters go out with the list, so that a series or tier added later takes its id from the
  // same ones.
  return { all, nextId, nextTier };
});

/**
 * A key without a measure counts as 0 instead of failing.
 */
export const measuredBy = ({ key }: Series, player: Account, scores: Scores) =>
  measures[key]?.(player, scores) ?? 0;

/** Every tier that the player has been awarded. */
export const achievementsOf = (world: World, player: Account, scores: Scores = world) =>
  achievementSeriesOf(world).all.flatMap((series) => {
    const value = measuredBy(series, player, scores);
    const { tiers } = series;
    // After 120 plays, the tiers at 1 and 100 are awarded; the first names 100 as its next, the
    // second 1,000. An infinite awardedFrom is never reached.
    return tiers
      .filter(({ awardedFrom }) => awardedFrom <= value)
      .map(
        ({ id, awardedFrom, ...tier }): EarnedAchievement => ({
          ...tier,
          tier_id: id,
          series_id: series.id,
          series_key: series.key,
          series_name: series.name,
          current_value: value,
          next_tier: tiers.find(({ threshold }) => threshold > tier.threshold) ?? null,
        }),
      );
  });
