import type { Account } from "./accounts.ts";
import { createTimes, popularCharts } from "./plays.ts";
import type { Random } from "./random.ts";
import { playChart, type Result } from "./scoring.ts";
import { isPhoenix2, type Songs, type StepChart } from "./songs.ts";
import { day } from "./time.ts";

export type ArchivedBest = { chart: StepChart; at: number; result: Result };

export type Archive = {
  /** By the chart's id. */
  bests: Map<number, ArchivedBest>;
  /** When a chart was played, the earliest first. */
  times: number[];
};

function createArchive(random: Random, skill: number, songs: Songs, until: number): Archive {
  const played = songs.charts.filter(
    ({ song, strain }) => !isPhoenix2(song) && strain <= skill + 1 && strain > skill - 12,
  );
  const times = createTimes(random, random.int(200, 480), 11, until);
  const charts = new Set([...popularCharts(songs), ...random.sample(played, random.int(60, 260))]);
  const bests = [...charts].map((chart, index): ArchivedBest => {
    const result = playChart(random, chart, skill, false);
    return { chart, at: times[index % times.length] as number, result };
  });
  return { bests: new Map(bests.map((best) => [best.chart.id, best])), times };
}

/** What the service kept of the game's earlier version, for those who played it. */
export function createArchives(
  random: Random,
  players: readonly Account[],
  songs: Songs,
  now: number,
) {
  const veterans = players.filter((_, index) => index % 3 === 0);
  return new Map(
    veterans.map(({ id, skill_level }) => [
      id,
      createArchive(random, Math.max(14, (skill_level ?? 0) - 2), songs, now - 420 * day),
    ]),
  );
}
