import { addDays } from "@/kit/plan/vocabulary";
import { ukTodayKey, ukWallToInstant } from "@/lib/venueTime";
import type { Account } from "./accounts.ts";
import { playOnce } from "./habits.ts";
import type { Plays, WorldPlay } from "./plays.ts";
import { createRandom } from "./random.ts";
import { completeResult, isPass } from "./scoring.ts";
import { minute } from "./time.ts";

/** Since when the first player follows her plan: it is in the third of its weeks. */
export const planStart = (now: number) => addDays(ukTodayKey(now), -17);

type Evening = {
  plays: number;
  lowest: number;
  highest: number;
  /** The feet get heavy. */
  tires?: boolean;
  /** The watch lay at home. */
  noWatch?: boolean;
  machine?: string;
};

/** How she has trained, by days since the plan began. Her other evenings come on top. */
const evenings: Readonly<Record<number, Evening>> = {
  0: { plays: 13, lowest: 15, highest: 16 },
  3: { plays: 10, lowest: 19, highest: 20 },
  5: { plays: 3, lowest: 9, highest: 12 },
  6: { plays: 24, lowest: 15, highest: 16 },
  7: { plays: 7, lowest: 15, highest: 16, noWatch: true },
  9: { plays: 9, lowest: 8, highest: 13 },
  11: { plays: 10, lowest: 12, highest: 15, machine: "Harbour Arcade" },
  13: { plays: 20, lowest: 15, highest: 16, tires: true },
  14: { plays: 14, lowest: 15, highest: 16 },
  16: { plays: 15, lowest: 16, highest: 18 },
};

/** Charts that she knows, played a little worse than at her best: training changes no ranking. */
export function playTraining(player: Account, plays: Plays, now: number) {
  const random = createRandom("training");
  const passes = [...plays.bests(player.id).values()].filter(
    ({ chart, result }) => chart.mode !== "CoOp" && isPass(result),
  );
  return Object.entries(evenings).flatMap(([place, evening]) => {
    const begin = ukWallToInstant(addDays(planStart(now), Number(place)), 18, 20);
    const fitting = passes.filter(
      ({ chart: { level } }) => level >= evening.lowest && level <= evening.highest,
    );
    return random
      .sample(fitting, evening.plays)
      .map(({ chart, result }, turn): Omit<WorldPlay, "id"> => {
        const tired = evening.tires ? (280_000 * turn) / evening.plays : 0;
        const at = begin + turn * 4 * minute;
        const watch = evening.noWatch ? 0 : 1;
        return {
          ...playOnce(random, { player, chart, at, skill: 21, watch }),
          machine: evening.machine ?? "Corvane · Cabinet 1",
          result: completeResult(chart, {
            score: Math.round(result.score * 0.99 - random.int(100, 3_000) - tired),
          }),
          replayUrl: undefined,
        };
      });
  });
}
