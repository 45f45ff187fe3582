import type { Account } from "./accounts.ts";
import { createTimes, popularCharts } from "./habits.ts";
import { kept } from "./kept.ts";
import { ladderOf } from "./ladders.ts";
import { createRandom, type Random } from "./random.ts";
import { ratedCharts, ratingOf } from "./rating.ts";
import { isPass, playChart, type Result } from "./scoring.ts";
import { isPhoenix2, type Songs, type StepChart } from "./songs/songs.ts";
import { day } from "./time.ts";
import type { World } from "./world.ts";

export type ArchivedBest = { chart: StepChart; at: number; result: Result };

type Archive = {
  /** By the chart's id. */
  bests: Map<number, ArchivedBest>;
  /** Times of all plays, earliest first. */
  times: number[];
  /** Played since then on a cabinet that still runs the earlier version; the next refresh brings it. */
  waiting?: ArchivedBest;
};

type Taste = { skill: number; plays?: number; bests?: number; doublesOnly?: boolean };

function createArchive(random: Random, taste: Taste, songs: Songs, until: number): Archive {
  const { skill, plays = random.int(200, 480), doublesOnly } = taste;
  const played = songs.charts.filter(
    ({ song, mode, strain }) =>
      !isPhoenix2(song) &&
      !(doublesOnly && mode === "Single") &&
      strain <= skill + 1 &&
      strain > skill - 12,
  );
  const times = createTimes(random, plays, 11, until);
  const charts = new Set([
    ...popularCharts(songs),
    ...random.sample(played, taste.bests ?? random.int(60, 260)),
  ]);
  const bests = [...charts].map((chart, index): ArchivedBest => {
    const result = playChart(random, chart, skill, false);
    return { chart, at: times[index % times.length] as number, result };
  });
  return { bests: new Map(bests.map((best) => [best.chart.id, best])), times };
}

const archives = kept(() => new Map<string, Archive>());

/** The player with the most data has a long list of Doubles there and a short one of Singles. */
function createFirstArchive(world: World, skill: number, until: number): Archive {
  const random = createRandom(1);
  const archive = createArchive(
    random,
    { skill, bests: 160, doublesOnly: true },
    world.songs,
    until,
  );
  const bestOn = (title: string, mode: string, level: number): ArchivedBest => {
    const chart = world.songs.find(title, mode, level) as StepChart;
    return { chart, at: until, result: playChart(random, chart, skill, false) };
  };
  const single = bestOn("Thunder Drumline", "Single", 19);
  archive.bests.set(single.chart.id, single);
  return { ...archive, waiting: { ...bestOn("Neon Tide", "Single", 15), at: world.start } };
}

/** Results from the game's earlier version, for some of the players with scores. */
export function archiveOf(world: World, playerId: string) {
  const known = archives(world).get(playerId);
  if (known) return known;
  const place = world.players.findIndex(({ id }) => id === playerId);
  if (place % 3 !== 0 || !world.plays.of(playerId).length) return undefined;
  const skill = Math.max(14, (world.players[place]?.skill_level ?? 0) - 2);
  const until = world.start - 420 * day;
  // The last of them only came for one evening.
  const plays = world.players.at(-1)?.id === playerId ? 12 : undefined;
  const archive = place
    ? createArchive(createRandom(1 + place), { skill, plays }, world.songs, until)
    : createFirstArchive(world, skill, until);
  archives(world).set(playerId, archive);
  return archive;
}

/** Brings what was played since the last refresh. */
export function refreshArchive(world: World, { id }: Account) {
  const archive = archiveOf(world, id);
  const news = archive?.waiting;
  if (news) {
    archive.waiting = undefined;
    archive.bests.set(news.chart.id, news);
    archive.times.push(news.at);
  }
  return { added: news ? 1 : 0, improved: 0, live: archive?.bests.size ?? 0 };
}

/** How many charts the score site knows of a player who has not imported anything yet. */
const importedCharts = 812;

/** Fetches a player's whole history from the score site. */
export function importArchive(world: World, { id }: Account) {
  const until = world.start - 420 * day;
  const taste = { skill: 17, plays: 1_100, bests: importedCharts };
  const archive = createArchive(createRandom("import"), taste, world.songs, until);
  // The popular charts come on top of the others.
  const bests = new Map([...archive.bests].slice(0, importedCharts));
  archives(world).set(id, { ...archive, bests });
  return bests.size;
}

/** The grade that the earlier version gave: its A+, AA and AA+ began lower. */
export function archivedGrade(result: Result) {
  const { score, grade } = result;
  if (!isPass(result) || score >= 950_000) return grade;
  if (score >= 925_000) return "AA+";
  if (score >= 900_000) return "AA";
  return score >= 825_000 ? "A+" : grade;
}

/** Each with what it is worth now, at the level that the chart had then. */
export type RatedBest = ArchivedBest & { rating: number };

const inCents = (value: number) => Math.round(value * 100) / 100;

/** What the archived results would earn today, in one mode or in all together. */
export function convertArchived(bests: Iterable<ArchivedBest>, mode = "") {
  const rated = [...bests]
    .filter(({ chart }) => !mode || chart.mode === mode)
    .map(({ chart, result, at }): RatedBest => {
      const rating = ratingOf({ chart: { ...chart, level: chart.earlierLevel }, result });
      return { chart, result, at, rating };
    })
    .filter(({ rating }) => rating > 0)
    .sort((a, b) => b.rating - a.rating);
  const counted = rated.slice(0, ratedCharts);
  const pumbility = inCents(counted.reduce((sum, { rating }) => sum + rating, 0));
  const { current, next } = ladderOf(pumbility, mode);
  return {
    pumbility,
    title: current,
    next: next && { ...next, remaining: inCents(Number(next.remaining)) },
    rated,
    counted,
  };
}
