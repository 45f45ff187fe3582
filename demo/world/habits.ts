import type { PlayHeartRateFields } from "@/api/records/plays";
import type { Account } from "./accounts.ts";
import type { WorldPlay } from "./plays.ts";
import type { Random } from "./random.ts";
import { isPass, playChart } from "./scoring.ts";
import { createVideoId, type Songs, type StepChart } from "./songs/songs.ts";
import { day, hour, minute } from "./time.ts";
import { isApplicant } from "./venue/approved.ts";
import { cabinetNames } from "./venue/venue.ts";

// Looked up once, as in `random.ts`.
const { ceil, exp, floor, max, min, round } = Math;

/** How much somebody plays. */
export type Habit = {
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

/** Where people play who aren’t at the venue. */
export const elsewhere = "Harbour Arcade";
const machines = [...cabinetNames, elsewhere];

/** Accounts with scores: the first one, most of those it follows and some others. */
export function choosePlayers(accounts: readonly Account[]) {
  const [first, ...others] = accounts as [Account, ...Account[]];
  const friends = others.filter(({ id }) => first.follows.has(id)).slice(0, 11);
  const strangers = others.filter((each) => !friends.includes(each)).slice(-4);
  return [first, ...friends, ...strangers];
}

/** Accounts that play now and then. They make the boards of the easier levels long. */
export const chooseGuests = (regulars: readonly Account[], players: readonly Account[]) =>
  regulars.filter((each) => !players.includes(each)).slice(-14);

function createHabits(random: Random, players: readonly Account[]): Habit[] {
  const [first, ...others] = players as [Account, ...Account[]];
  return [
    { player: first, skill: 21, bests: 620, plays: 1_400, months: 13, idle: 0, watch: 0.7 },
    ...others.map((player) => {
      const bests = random.int(150, 500);
      const skill = max(12, player.skill_level ?? 0);
      const plays = round(bests * 1.2);
      const months = random.int(4, 20);
      return { player, skill, bests, plays, months, idle: random.int(0, 9), watch: 0.05 };
    }),
  ];
}

/** Times of play, twelve to an evening. The last evening ends shortly before `until`. */
export function createTimes(random: Random, count: number, months: number, until: number) {
  const evenings = ceil(count / 12);
  const days = Array.from({ length: max(evenings, months * 30) }, (_, ago) => ago);
  const starts = [0, ...random.sample(days.slice(1), evenings - 1)]
    .sort((a, b) => b - a)
    .map((ago) => {
      const end = until - ago * day - 100 * minute;
      return ago ? end - (end % day) + 15 * hour + random.int(0, 300) * minute : end;
    });
  return Array.from({ length: count }, (_, index) => {
    const start = starts[floor(index / 12)] as number;
    return start + (index % 12) * 4 * minute + random.int(0, 90) * 1_000;
  });
}

function createHeart(random: Random, { song, strain }: StepChart): PlayHeartRateFields {
  const top = min(188, 108 + strain * 3 + random.int(-6, 6));
  const series = Array.from({ length: 24 }, (_, index) =>
    round(top - 45 * exp(-index / 6) + random.int(-3, 3)),
  );
  return {
    hr_avg: round(series.reduce((sum, bpm) => sum + bpm) / series.length),
    hr_peak: max(...series),
    hr_min: min(...series),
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

/** Charts that everybody tries. The first has the most plays and comments. */
export const popularCharts = (songs: Songs) =>
  popular.map((name) => songs.find(...name) as StepChart);

type Turn = { chart: StepChart; broke?: boolean };

/** A player's charts in the order they were played. */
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
    // A few favourites are played much more often than the rest.
    return { chart: known[floor(known.length * random.next() ** 2)] as StepChart };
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

type Attempt = Pick<WorldPlay, "player" | "chart" | "at"> &
  Pick<Habit, "skill" | "watch"> & { broke?: boolean };

/** A single play, with whatever was recorded of it. */
export function playOnce(
  random: Random,
  { player, chart, at, skill, watch, broke }: Attempt,
): Omit<WorldPlay, "id"> {
  const result = playChart(random, chart, skill, broke);
  return {
    player,
    chart,
    at,
    machine: random.pick(machines),
    result,
    heart: random.chance(watch) ? createHeart(random, chart) : undefined,
    replayUrl:
      isPass(result) && random.chance(0.06)
        ? `https://www.youtube.com/watch?v=${createVideoId(random)}`
        : undefined,
  };
}

/** One player's plays, oldest first. */
export function playHabit(random: Random, habit: Habit, songs: Songs, now: number) {
  const { player, skill, months, plays, idle, watch } = habit;
  const times = createTimes(random, plays, months, now - idle * day);
  const all = chooseTurns(random, habit, songs).map((turn, index) => {
    const practice = 1.5 * (index / plays - 1);
    const at = times[index] as number;
    return playOnce(random, { ...turn, player, at, skill: skill + practice, watch });
  });
  // Nobody changes the cabinet during an evening.
  for (let first = 0; first < plays; first += 12) {
    const evening = all.slice(first, first + 12);
    const machines = evening.map(({ machine }) => machine);
    const atVenue = isApplicant(player)
      ? undefined
      : machines.find((each) => cabinetNames.includes(each));
    const machine = atVenue ?? elsewhere;
    for (const play of evening) play.machine = machine;
  }
  return all;
}

/** All plays from before the start, oldest first. */
export const playHabits = (
  random: Random,
  players: readonly Account[],
  songs: Songs,
  now: number,
) =>
  createHabits(random, players)
    .flatMap((habit) => playHabit(random, habit, songs, now))
    .sort((a, b) => a.at - b.at);

/** The same for those who play now and then. */
export const playGuestHabits = (
  random: Random,
  guests: readonly Account[],
  songs: Songs,
  now: number,
) =>
  guests.flatMap((player) => {
    const bests = random.int(25, 70);
    const rest = { months: random.int(3, 12), idle: random.int(12, 60), watch: 0 };
    const habit = { player, skill: random.int(12, 17), bests, plays: bests + 20, ...rest };
    return playHabit(random, habit, songs, now);
  });
