import type { LandscapePoint, ModePopulation, TrainingPopulation } from "@/api/records/training";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import type { Account } from "../accounts.ts";
import { strangers } from "../boards/strangers.ts";
import { createRandom } from "../random.ts";
import type { World } from "../world.ts";
import { averageLoad } from "./load.ts";
import { ceilingLevel, comfortableLevel } from "./loadTarget.ts";
import { chartMode } from "./modes.ts";

/** The load per clear of most players who are comfortable at a level. */
const usualLoad = (level: number) => 70 + 0.65 * level ** 2;

/** How many players are ranked in a mode. */
const size = 300;

/** Hardly anybody shows their doubles, so that the app also has to do without a landscape. */
const shown: Record<ChartModeKey, number> = { single: size, double: 2 };

type Ranked = Omit<LandscapePoint, "is_current_user">;

/** The app's players who are at home at some level. */
function findPlayers(world: World, mode: ChartModeKey): Ranked[] {
  return world.accounts.flatMap((player) => {
    const comfortable_level = comfortableLevel(world, player, mode);
    if (!comfortable_level) return [];
    return {
      username: player.username,
      avg_load_per_clear: averageLoad(world, player, mode),
      comfortable_level,
      ceiling_level: ceilingLevel(world, player, mode),
      avatar_url: player.avatar ?? "system",
    };
  });
}

/** Others from all over the world, of whom the service knows no more than their scores. */
function addStrangers(players: readonly Ranked[], mode: ChartModeKey): Ranked[] {
  const random = createRandom(`landscape ${mode}`);
  const others = random.sample(strangers, size).map(({ name, skill }) => {
    const level = (skill[chartMode[mode]] ?? 0) - 4 - 5 * random.next();
    return {
      username: name,
      avg_load_per_clear: Math.round(
        usualLoad(level) * (0.7 + 0.3 * (random.next() + random.next())),
      ),
      comfortable_level: Math.round(level),
      ceiling_level: Math.min(28, Math.round(level) + random.int(0, 4)),
    };
  });
  // The rest stay as they are when one of the app's players comes in.
  return [...players, ...others.slice(players.length)].sort(
    (a, b) => b.avg_load_per_clear - a.avg_load_per_clear,
  );
}

function milestoneOf(load: number): ModePopulation["milestone"] {
  const levels = Array.from({ length: 28 }, (_, index) => index + 1);
  const next = levels.find((level) => usualLoad(level) > load);
  return next
    ? { target_level: next, already_met: false, gap_percent: (usualLoad(next) / load - 1) * 100 }
    : { target_level: 28, already_met: true };
}

function standingOf(world: World, player: Account, mode: ChartModeKey): ModePopulation | undefined {
  const players = findPlayers(world, mode);
  const own = players.find(({ username }) => username === player.username);
  if (!own) return undefined;
  const ranked = addStrangers(players, mode);
  const isAhead = (each: Ranked) => each.avg_load_per_clear > own.avg_load_per_clear;
  const isBehind = (each: Ranked) => each.avg_load_per_clear < own.avg_load_per_clear;
  const others = ranked.filter((each) => each !== own).slice(0, shown[mode] - 1);
  return {
    percentile: {
      // Nobody is ahead of all.
      percentile: Math.floor((ranked.filter(isBehind).length * 100) / size),
      rank: ranked.filter(isAhead).length + 1,
      total_users: size,
    },
    milestone: milestoneOf(own.avg_load_per_clear),
    ceiling: {
      ceiling_level: own.ceiling_level,
      delta: own.ceiling_level - own.comfortable_level,
    },
    scatter: [...others, own].map((each) => ({ ...each, is_current_user: each === own })),
  };
}

/** Somebody who isn't at home at any level of a mode has no place in it yet. */
export const trainingPopulationOf = (world: World, player: Account): TrainingPopulation => ({
  single: standingOf(world, player, "single"),
  double: standingOf(world, player, "double"),
});
