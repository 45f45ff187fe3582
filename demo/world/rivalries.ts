import type { Account } from "./accounts.ts";
import { createTimes, elsewhere } from "./habits.ts";
import type { createPlays, WorldPlay } from "./plays.ts";
import type { Random } from "./random.ts";
import { isPass, playChart } from "./scoring.ts";
import { day } from "./time.ts";

/** How many singles and doubles these players have in common with the first one. */
const sharedCharts = new Map([
  ["theo.pads", 200],
  ["marisol", 1],
]);

/** Old plays of charts that the first player knows, as many as the others lack. */
export function playRivalries(
  random: Random,
  accounts: readonly Account[],
  plays: ReturnType<typeof createPlays>,
  now: number,
) {
  const passesOf = ({ id }: Account) =>
    [...plays.bests(id).values()].filter(
      ({ chart, result }) => chart.mode !== "CoOp" && isPass(result),
    );
  const known = passesOf(accounts[0] as Account);
  return accounts.flatMap((player) => {
    const wanted = sharedCharts.get(player.username);
    if (!wanted) return [];
    const own = new Set(passesOf(player).map(({ chart }) => chart));
    const unknown = known.filter(({ chart }) => !own.has(chart));
    const missing = wanted - (known.length - unknown.length);
    const skill = player.skill_level ?? 0;
    const easy = unknown.filter(({ chart }) => chart.strain < skill - 1);
    const times = createTimes(random, missing, 12, now - 60 * day);
    return random.sample(easy, missing).map(
      ({ chart }, index): Omit<WorldPlay, "id"> => ({
        player,
        chart,
        at: times[index] as number,
        machine: elsewhere,
        // Within reach, but no more than that.
        result: playChart(random, chart, chart.strain + 0.5, false),
      }),
    );
  });
}
