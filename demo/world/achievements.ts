import type { EarnedAchievement } from "@/api/records/profile";
import type { Account } from "./accounts.ts";
import type { Plays } from "./plays.ts";
import { pumbilityOf } from "./users.ts";

/** The world as it is, or as it was before some plays. */
type Scores = { plays: Pick<Plays, "of" | "bests"> };

type Series = {
  id: number | string;
  name: string;
  emblem: string;
  value: (player: Account, scores: Scores) => number;
  tiers: readonly (readonly [threshold: number, name: string, description: string])[];
};

const series: readonly Series[] = [
  {
    id: 2,
    name: "Dedication",
    emblem: "arrow",
    value: ({ id }, { plays }) => plays.of(id).length,
    tiers: [
      [1, "First steps", "Play a song"],
      [100, "Warm shoes", "Play 100 songs"],
      [1000, "Worn soles", "Play 1,000 songs"],
      [5000, "Resoled", "Play 5,000 songs"],
    ],
  },
  {
    id: 10,
    name: "Collector",
    emblem: "stack",
    value: ({ id }, { plays }) => plays.bests(id).size,
    tiers: [
      [50, "Sampler", "Clear 50 charts"],
      [250, "Explorer", "Clear 250 charts"],
      [1000, "Completionist", "Clear 1,000 charts"],
    ],
  },
  {
    id: "rating",
    name: "Pumbility",
    emblem: "peak",
    value: (player, scores) => Math.round(pumbilityOf(scores, player)),
    tiers: [
      [1000, "On the board", "Reach 1,000 Pumbility"],
      [10_000, "Five figures", "Reach 10,000 Pumbility"],
      [20_000, "High rise", "Reach 20,000 Pumbility"],
    ],
  },
];

function tierAt({ emblem, tiers }: Series, place: number) {
  const tier = tiers[place];
  if (!tier) return null;
  const [threshold, name, description] = tier;
  return { threshold, name, description, image: `/pictures/badge/${emblem}-${place}.svg` };
}

/** Every tier that the player's value has reached. */
export const achievementsOf = (scores: Scores, player: Account): EarnedAchievement[] =>
  series.flatMap((each) => {
    const reached = each.value(player, scores);
    return each.tiers
      .filter(([threshold]) => threshold <= reached)
      .map(
        (_, place): EarnedAchievement => ({
          ...tierAt(each, place),
          tier_id: `${each.id}-${place}`,
          series_id: each.id,
          series_key: String(each.id),
          series_name: each.name,
          current_value: reached,
          next_tier: tierAt(each, place + 1),
        }),
      );
  });
