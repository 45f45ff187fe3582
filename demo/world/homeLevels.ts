import type { Account } from "./accounts.ts";
import { createTimes, elsewhere, playOnce } from "./habits.ts";
import type { Plays, WorldPlay } from "./plays.ts";
import type { Random } from "./random.ts";
import { averageScore, completeResult, isAtHome, isPass } from "./scoring.ts";
import type { Songs, StepChart } from "./songs/songs.ts";
import { day, minute } from "./time.ts";

/** Habits spread over many levels. The highest one with this share of its charts cleared becomes a player's own. */
const habitualShare = 0.2;

const hardestFirst = Array.from({ length: 28 }, (_, place) => 28 - place);

const levelOf = ({ mode, level }: StepChart) => `${mode} ${level}`;

/** Old plays of charts that were new to them, so that everybody has cleared half of one level in each mode. */
export function playHomeLevels(
  random: Random,
  players: readonly Account[],
  plays: Pick<Plays, "bests">,
  songs: Songs,
  now: number,
) {
  const levels = Map.groupBy(songs.charts, levelOf);

  const settle = (player: Account, mode: string) => {
    const bests = plays.bests(player.id);
    const passes = [...bests.values()].filter(({ result }) => isPass(result));
    const cleared = Map.groupBy(passes, ({ chart }) => levelOf(chart));
    const [home] = hardestFirst.flatMap((level) => {
      const charts = levels.get(`${mode} ${level}`) ?? [];
      const clears = cleared.get(`${mode} ${level}`) ?? [];
      return isAtHome(clears, charts.length, habitualShare) ? { level, charts, clears } : [];
    });
    if (!home) return [];
    const { level, charts, clears } = home;
    const missing = Math.max(0, Math.ceil(charts.length / 2) - clears.length);
    const times = createTimes(random, missing, 12, now - 100 * day);
    const unknown = charts.filter(({ id }) => !bests.has(id));
    return random.sample(unknown, missing).map((chart, index): Omit<WorldPlay, "id"> => {
      const at = times[index] as number;
      const score = Math.min(999_000, averageScore(clears) + random.int(0, 3_000));
      return {
        ...playOnce(random, { player, chart, at, skill: level, watch: 0 }),
        machine: elsewhere,
        result: completeResult(chart, { score }),
        replayUrl: undefined,
      };
    });
  };

  return players.flatMap((player) => ["Single", "Double"].flatMap((mode) => settle(player, mode)));
}

/** Second tries where somebody has lost all charts of a level: half are passed. Nobody passes the hardest level. */
export const playSecondTries = (
  random: Random,
  accounts: readonly Account[],
  plays: Pick<Plays, "bests">,
  now: number,
) =>
  accounts.flatMap((player) =>
    [...Map.groupBy(plays.bests(player.id).values(), ({ chart }) => levelOf(chart)).values()]
      .filter((tries) => tries.every(({ chart, result }) => chart.level < 28 && !isPass(result)))
      .flatMap((tries) => tries.slice(0, Math.ceil(tries.length / 2)))
      .map(({ chart, at, machine }): Omit<WorldPlay, "id"> => {
        const result = completeResult(chart, { score: random.int(890_000, 945_000) });
        return { player, chart, at: Math.min(at + 2 * minute, now), machine, result };
      }),
  );
