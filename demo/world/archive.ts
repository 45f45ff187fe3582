import { createTimes, popularCharts } from "./habits.ts";
import { kept } from "./kept.ts";
import { createRandom, type Random } from "./random.ts";
import { playChart, type Result } from "./scoring.ts";
import { isPhoenix2, type Songs, type StepChart } from "./songs.ts";
import { day } from "./time.ts";
import type { World } from "./world.ts";

export type ArchivedBest = { chart: StepChart; at: number; result: Result };

export type Archive = {
  /** By the chart's id. */
  bests: Map<number, ArchivedBest>;
  /** Times of all plays, earliest first. */
  times: number[];
};

function createArchive(
  random: Random,
  skill: number,
  songs: Songs,
  until: number,
  plays = random.int(200, 480),
): Archive {
  const played = songs.charts.filter(
    ({ song, strain }) => !isPhoenix2(song) && strain <= skill + 1 && strain > skill - 12,
  );
  const times = createTimes(random, plays, 11, until);
  const charts = new Set([...popularCharts(songs), ...random.sample(played, random.int(60, 260))]);
  const bests = [...charts].map((chart, index): ArchivedBest => {
    const result = playChart(random, chart, skill, false);
    return { chart, at: times[index % times.length] as number, result };
  });
  return { bests: new Map(bests.map((best) => [best.chart.id, best])), times };
}

const archives = kept(() => new Map<string, Archive>());

/** Results from the game's earlier version, for some of the players with scores. */
export function archiveOf(world: World, playerId: string) {
  const place = world.players.findIndex(({ id }) => id === playerId);
  if (place % 3 !== 0 || !world.plays.of(playerId).length) return undefined;
  const skill = Math.max(14, (world.players[place]?.skill_level ?? 0) - 2);
  // The last of them only came for one evening.
  const plays = world.players.at(-1)?.id === playerId ? 12 : undefined;
  const archive =
    archives(world).get(playerId) ??
    createArchive(createRandom(1 + place), skill, world.songs, world.start - 420 * day, plays);
  archives(world).set(playerId, archive);
  return archive;
}
