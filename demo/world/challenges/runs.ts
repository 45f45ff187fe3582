import type { Account } from "../accounts.ts";
import { elsewhere, playOnce } from "../habits.ts";
import type { createPlays, WorldPlay } from "../plays.ts";
import type { Random } from "../random.ts";
import { isPass } from "../scoring.ts";
import { day, hour, minute, whenAwake } from "../time.ts";
import { isApplicant } from "../venue/approved.ts";
import { cabinets } from "../venue/venue.ts";
import { mondayOf, week } from "../weeks.ts";
import { type Pool, type Pools, pastWeeks } from "./pools.ts";

type Run = { player: Account; skill: number; pool: Pool; start: number };

/** An evening on the week's charts within the player's reach, some of them more than once. */
function playRun(random: Random, { player, skill, pool, start }: Run) {
  const main = pool.main.filter(({ strain }) => strain < skill + 1.5);
  const coop = random.chance(0.4) ? random.sample(pool.coop, random.int(1, 4)) : [];
  return [...random.sample(main, random.int(3, 14)), ...coop]
    .flatMap((chart) => Array.from({ length: random.pick([1, 1, 1, 2, 3]) }, () => chart))
    .map((chart, index) =>
      playOnce(random, { player, chart, at: start + index * 4 * minute, skill, watch: 0.1 }),
    );
}

type Crowd = {
  plays: ReturnType<typeof createPlays>;
  /** Those who are there in most weeks. */
  players: readonly Account[];
  /** Those who have only come this week. */
  guests: readonly Account[];
};

/** What everybody but the first player has done in the weekly challenge. */
export function playChallenges(
  random: Random,
  { plays, players, guests }: Crowd,
  pools: Pools,
  now: number,
): Omit<WorldPlay, "id">[] {
  const skillOf = ({ id }: Account) => {
    const passed = [...plays.bests(id).values()].filter(({ result }) => isPass(result));
    return Math.max(...passed.map(({ chart }) => chart.strain)) - 2;
  };
  const skills = new Map([...players, ...guests].map((player) => [player, skillOf(player)]));
  const running = mondayOf(now);
  return Array.from({ length: pastWeeks + 1 }, (_, ago) => running - ago * week).flatMap(
    (monday, ago) => {
      const pool = pools(monday);
      if (!pool.isBusy) return [];
      const end = Math.min(monday + week, now);
      // Nobody is still at it when the stand-in starts, but for the first hours of a week.
      const latest = Math.max(end - 5 * hour, (monday + end) / 2);
      const crowd =
        monday === running ? [...players, ...guests] : players.filter(() => random.chance(0.7));
      return crowd.flatMap((player, place) => {
        const alone = whenAwake(monday + random.next() * (latest - monday), latest);
        // In earlier weeks half of them have met at the venue.
        const hasMet = ago > 0 && !isApplicant(player) && place % 2 === 0;
        const evening = now - (now % day) - ago * week + 17 * hour;
        const start = hasMet ? evening + place * 9 * minute : alone;
        const free = hasMet ? cabinets[place % 4 ? 1 : 0].name : elsewhere;
        // Nobody goes back and forth between two places.
        const isNear = ({ at }: WorldPlay) => Math.abs(at - start) < 2 * hour;
        const machine = plays.of(player.id).find(isNear)?.machine ?? free;
        const run = playRun(random, { player, skill: skills.get(player) ?? 0, pool, start });
        return run.filter(({ at }) => at < end).map((play) => ({ ...play, machine }));
      });
    },
  );
}
