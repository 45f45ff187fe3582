import type { ChartModeKey } from "@/api/records/trainingPlans";
import type { Account } from "../accounts.ts";
import { playOnce } from "../habits.ts";
import type { Plays, WorldPlay } from "../plays.ts";
import { createRandom } from "../random.ts";
import { completeResult, isPass } from "../scoring.ts";
import type { Songs, StepChart } from "../songs/songs.ts";
import { day, hour, minute } from "../time.ts";
import { cabinets } from "../venue/venue.ts";
import { modeKeyOf } from "./modes.ts";

type Choice = { mode: ChartModeKey; level: number; former?: readonly StepChart[] };

/** Five charts of a level: first those that the player has cleared, then those that are played most. */
export function chooseBenchmark(
  plays: Pick<Plays, "bests" | "on">,
  songs: Songs,
  player: Account,
  { mode, level, former = [] }: Choice,
) {
  const bests = plays.bests(player.id);
  const isCleared = ({ id }: StepChart) => {
    const best = bests.get(id);
    return !!best && isPass(best.result);
  };
  return songs.charts
    .filter((chart) => modeKeyOf(chart) === mode && chart.level === level)
    .filter((chart) => !former.includes(chart))
    .sort(
      (a, b) =>
        Number(isCleared(b)) - Number(isCleared(a)) ||
        plays.on(b.id).length - plays.on(a.id).length,
    )
    .slice(0, 5);
}

/** What the first player has measured herself on for a year. */
export const told = { mode: "single", level: 17 } as const;

/** Her runs: each a little better than the one before, and none better than her best. */
export function playBenchmarks(player: Account, plays: Plays, songs: Songs, now: number) {
  const random = createRandom("benchmarks");
  const charts = chooseBenchmark(plays, songs, player, told);
  const today = Math.floor(now / day) * day;
  // Now and then there was no time for all five.
  return [5, 4, 5, 5, 5, 3, 5, 5, 5, 4, 5, 5, 5, 3].flatMap((played, place) => {
    const evening = today - (35 + 26 * place) * day + 18 * hour;
    return charts.slice(0, played).map((chart, turn): Omit<WorldPlay, "id"> => {
      const best = plays.bests(player.id).get(chart.id)?.result.score ?? 0;
      const at = evening + turn * 4 * minute;
      return {
        ...playOnce(random, { player, chart, at, skill: 21, watch: 0.7 }),
        machine: cabinets[0].name,
        result: completeResult(chart, { score: best - 1_800 * place - random.int(500, 9_000) }),
        replayUrl: undefined,
      };
    });
  });
}
