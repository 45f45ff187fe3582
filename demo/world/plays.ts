import type { Play, PlayHeartRateFields } from "@/api/records/plays";
import type { ChartPlayRecord, ReplayLink } from "@/api/records/songs";
import { calculatePumbility } from "@/kit/grade/pumbility";
import type { Account } from "./accounts.ts";
import type { Random } from "./random.ts";
import { isPass, playChart, type Result } from "./scoring.ts";
import { createVideoId, type Songs, type StepChart } from "./songs.ts";
import { day, minute, serverTime } from "./time.ts";

export type WorldPlay = {
  id: number;
  player: Account;
  chart: StepChart;
  at: number;
  machine: string;
  result: Result;
  heart?: PlayHeartRateFields;
  replayUrl?: string;
};

/** How much somebody plays. */
type Habit = {
  player: Account;
  skill: number;
  /** On how many charts they have a score. */
  bests: number;
  plays: number;
  months: number;
  /** How many days ago they last played. */
  idle: number;
  /** The share of plays that a watch recorded. */
  watch: number;
};

const machines = ["Corvane · Cabinet 1", "Corvane · Cabinet 2", "Harbour Arcade"];

/** Who has scores: the first account, most of those whom it follows, and some strangers. */
export function choosePlayers(accounts: readonly Account[]) {
  const [first, ...others] = accounts as [Account, ...Account[]];
  const friends = others.filter(({ id }) => first.follows.has(id)).slice(0, 11);
  const strangers = others.filter((each) => !friends.includes(each)).slice(-4);
  return [first, ...friends, ...strangers];
}

function createHabits(random: Random, players: readonly Account[]): Habit[] {
  const [first, ...others] = players as [Account, ...Account[]];
  return [
    { player: first, skill: 21, bests: 620, plays: 1_400, months: 13, idle: 0, watch: 0.7 },
    ...others.map((player) => {
      const bests = random.int(150, 500);
      const skill = Math.max(12, player.skill_level ?? 0);
      const plays = Math.round(bests * 1.2);
      const months = random.int(4, 20);
      return { player, skill, bests, plays, months, idle: random.int(0, 9), watch: 0.05 };
    }),
  ];
}

/** Evenings at the venue, a dozen plays each, the last one an hour and a half before `until`. */
export function createTimes(random: Random, count: number, months: number, until: number) {
  const evenings = Math.ceil(count / 12);
  const days = Array.from({ length: Math.max(evenings, months * 30) }, (_, ago) => ago);
  const starts = [0, ...random.sample(days.slice(1), evenings - 1)]
    .sort((a, b) => b - a)
    .map((ago) => until - ago * day - 100 * minute - (ago && random.int(0, 300)) * minute);
  return Array.from({ length: count }, (_, index) => {
    const start = starts[Math.floor(index / 12)] as number;
    return start + (index % 12) * 4 * minute + random.int(0, 90) * 1_000;
  });
}

function createHeart(random: Random, { song, strain }: StepChart): PlayHeartRateFields {
  const top = Math.min(188, 108 + strain * 3 + random.int(-6, 6));
  const series = Array.from({ length: 24 }, (_, index) =>
    Math.round(top - 45 * Math.exp(-index / 6) + random.int(-3, 3)),
  );
  return {
    hr_avg: Math.round(series.reduce((sum, bpm) => sum + bpm) / series.length),
    hr_peak: Math.max(...series),
    hr_min: Math.min(...series),
    hr_series: JSON.stringify(series),
    hr_source: random.chance(0.7) ? "workout" : "samples",
    hr_duration_s: song.seconds,
    hr_max: 192,
  };
}

const popular: readonly (readonly [title: string, mode: string, level: number])[] = [
  ["Paper Lantern", "Double", 20],
  ["Paper Lantern", "Single", 18],
  ["Paper Lantern", "Single", 9],
  ["Thunder Drumline", "Double", 15],
  ["Moonlit Stairway", "Single", 16],
  ["Neon Tide", "Double", 12],
  ["Winter Arcade", "Single", 12],
  ["Neon Tide", "CoOp", 3],
];

/** Charts that everybody tries; the first is played and talked about most. */
export const popularCharts = (songs: Songs) =>
  popular.map((name) => songs.find(...name) as StepChart);

type Turn = { chart: StepChart; broke?: boolean };

/** What somebody played, in the order of playing. */
function chooseTurns(random: Random, { skill, bests, plays }: Habit, songs: Songs): Turn[] {
  const tried = popularCharts(songs);
  const within = (chart: StepChart, low: number, high: number) =>
    chart.strain >= skill + low && chart.strain < skill + high && !tried.includes(chart);
  const reachable = songs.charts.filter((chart) => within(chart, -13, 2));
  const tooHard = songs.charts.filter((chart) => within(chart, 3, 5));

  const known = tried.filter(({ strain }) => strain < skill + 2);
  known.push(...random.sample(reachable, bests - known.length));
  const lost = [...tried.filter((chart) => !known.includes(chart)), ...random.sample(tooHard, 8)];
  const again = Array.from({ length: plays - known.length - lost.length }, () => {
    // Some favourites are played over and over, most charts now and then.
    return { chart: known[Math.floor(known.length * random.next() ** 2)] as StepChart };
  });
  return random.sample(
    [
      ...known.map((chart) => ({ chart, broke: false })),
      ...lost.map((chart) => ({ chart, broke: true })),
      ...again,
    ],
    plays,
  );
}

function playAll(random: Random, habit: Habit, songs: Songs, now: number) {
  const { player, skill, months, plays, idle, watch } = habit;
  const times = createTimes(random, plays, months, now - idle * day);
  return chooseTurns(random, habit, songs).map(({ chart, broke }, index): Omit<WorldPlay, "id"> => {
    const practice = 1.5 * (index / plays - 1);
    const result = playChart(random, chart, skill + practice, broke);
    return {
      player,
      chart,
      at: times[index] as number,
      machine: random.pick(machines),
      result,
      heart: random.chance(watch) ? createHeart(random, chart) : undefined,
      replayUrl:
        isPass(result) && random.chance(0.06)
          ? `https://www.youtube.com/watch?v=${createVideoId(random)}`
          : undefined,
    };
  });
}

const isBetter = ({ result: a }: WorldPlay, { result: b }: WorldPlay) =>
  isPass(a) === isPass(b) ? a.score > b.score : isPass(a);

export function createPlays(
  random: Random,
  players: readonly Account[],
  songs: Songs,
  now: number,
) {
  const plays = createHabits(random, players)
    .flatMap((habit) => playAll(random, habit, songs, now))
    .sort((a, b) => a.at - b.at)
    .map((play, index): WorldPlay => ({ id: index + 1, ...play }));

  const byPlayer = Map.groupBy(plays, ({ player }) => player.id);
  const byChart = Map.groupBy(plays, ({ chart }) => chart.id);
  const bests = new Map<string, Map<number, WorldPlay>>();
  for (const [playerId, own] of byPlayer) {
    const best = new Map<number, WorldPlay>();
    for (const play of own) {
      const before = best.get(play.chart.id);
      if (!before || isBetter(play, before)) best.set(play.chart.id, play);
    }
    bests.set(playerId, best);
  }

  return {
    /** Everybody's, the oldest first. */
    all: plays,
    play: (id: unknown) => plays[Number(id) - 1],
    of: (playerId: string) => byPlayer.get(playerId) ?? [],
    on: (chartId: number) => byChart.get(chartId) ?? [],
    /** A player's best play of each chart they tried, by the chart's id. A pass goes before any score without one. */
    bests: (playerId: string) => bests.get(playerId) ?? new Map<number, WorldPlay>(),
  };
}

/** The place that a score earns on the chart's board, where it is one of the first hundred. */
function boardRank({ chart, result }: WorldPlay) {
  const rank = Math.ceil((1_000_001 - result.score) / 150);
  return chart.boardPlayers > 0 && rank <= 100 ? rank : 0;
}

/** A play as the service tells it where nothing around it says which chart and player it is of. */
export const asPlay = (play: WorldPlay): Play => ({
  id: play.id,
  user_id: play.player.id,
  username: play.player.username,
  avatar: play.player.avatar,
  song_title: play.chart.song.title,
  artist: play.chart.song.artist,
  mode: play.chart.mode,
  level: play.chart.level,
  chart_id: play.chart.id,
  jacket_url: play.chart.song.jacket,
  ...play.result,
  over_top100_rank: boardRank(play),
  played_at_utc: serverTime(play.at),
  machine_name: play.machine,
  replay_embed_url: play.replayUrl ?? "",
  song_duration_s: play.chart.song.seconds,
  ...play.heart,
});

/** A play as the page of its chart tells it. */
export const asChartPlay = (play: WorldPlay): ChartPlayRecord => ({
  id: play.id,
  ...play.result,
  rating: calculatePumbility({ ...play.chart, ...play.result }),
  date_played: serverTime(play.at),
  ...play.heart,
});

/** The replay of the best of these plays that has one. */
export function bestReplay(plays: readonly WorldPlay[]): ReplayLink | undefined {
  const [best] = plays
    .filter(({ replayUrl }) => replayUrl)
    .sort((a, b) => b.result.score - a.result.score);
  return best && { url: best.replayUrl, play_id: best.id };
}

export type Plays = ReturnType<typeof createPlays>;
