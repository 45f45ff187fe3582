/*
 * Turns the plays of one day into the summary that a training plan compares itself with.
 * createReader does the slow lookups once per player (hard judge ids, rated bests, watch workouts
 * by day) and returns a function that is then called with a day and its plays. That function first
 * makes one row per play, and the counts by band, competition and hard judge are all taken from
 * these rows. The plays have to be in order of time, since both the elapsed minutes and the early
 * and late accuracy go by position.
 */
import type {
  DayActual,
  DayKey,
  PlanBand,
  TrainingPlanSettings,
} from "@/api/records/trainingPlans";
import { readNumber, sum } from "@/lib/numbers";
import { dayIn } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import type { Account } from "../../accounts.ts";
import { healthOf } from "../../health.ts";
import { piugameOf } from "../../piugame.ts";
import type { WorldPlay } from "../../plays.ts";
import { ratedCharts, ratingOf } from "../../rating.ts";
import { isPass } from "../../scoring.ts";
import { type Session, sessionSummary } from "../../sessions.ts";
import { minute } from "../../time.ts";
import type { World } from "../../world.ts";
import { loadOf } from "../playLoad.ts";
import { bandOf, type PlanLevels } from "./levels.ts";

/** From song to song. After a longer pause somebody was at home, and only the song counts. */
const minutesElapsed = (plays: Session) =>
  sum(
    plays.map(({ at, chart }, place) => {
      // The last play has no successor, so its pause is infinite and only its song counts. Songs
      // of 120 s begun at minutes 0, 4 and 30 give 4 + 2 + 2 = 8 minutes.
      const pause = ((plays[place + 1]?.at ?? Infinity) - at) / minute;
      return pause <= 15 ? pause : chart.song.seconds / 60;
    }),
  );

/** The share of perfect and great judgements, in percent. */
export function accuracyOf(plays: readonly WorldPlay[]) {
  const results = plays.map(({ result }) => result);
  const hits = sum(results.map(({ perfect, great }) => perfect + great));
  const slips = sum(results.map(({ good, bad, miss }) => good + bad + miss));
  // Rounding per mille and dividing by 10 keeps one decimal: 2 hits and 1 slip give 667, so 66.7.
  // Without judgements it is null, not 0 percent.
  return hits + slips ? Math.round((1_000 * hits) / (hits + slips)) / 10 : null;
}

/** Where players use their second game id. */
const secondArcade = "Harbour Arcade";

/** Whether a play came in from a game id that is set to hard judge. */
export function hardJudgeFilter(
  world: World,
  player: Account,
  { hj_game_nos }: TrainingPlanSettings,
) {
  const login = piugameOf(world).loginOf(player);
  // Both sides are compared as strings, so it doesn't matter whether an id is stored as a number
  // or as text.
  const hard = new Set(hj_game_nos.map(String));
  return ({ machine }: WorldPlay) => {
    const second = machine === secondArcade ? login?.gameIds[1] : undefined;
    // Without a second id, a play there falls back to the active one.
    return hard.has(String((second ?? login?.active)?.no));
  };
}

/** The session type that plays in these bands look like. */
function readType(plays: number, minutes: number, count: (band: PlanBand) => number) {
  // The order decides, hardest first: of 9 plays, 4 at threshold and 5 easy make a threshold
  // session, because 4 > 3 is tested before 5 > 4.5. Exactly a third is not enough.
  if (count("vo2max") > plays / 3) return "vo2max";
  if (count("threshold") > plays / 3) return "threshold";
  if (count("easy") > plays / 2) return "easy";
  return minutes >= 75 ? "long" : "steady";
}

/** What a song costs, in kcal: harder charts are danced faster. */
const energyOf = ({ chart }: WorldPlay, weight: number) =>
  (weight * (5 + chart.level / 2) * chart.song.seconds) / 3_600;

/** Sums up the plays of a day for a player with these settings and levels. */
export function createReader(
  world: World,
  player: Account,
  settings: TrainingPlanSettings,
  levels: PlanLevels,
) {
  const isHard = hardJudgeFilter(world, player, settings);
  const rated = [...world.plays.bests(player.id).values()].map(ratingOf).sort((a, b) => b - a);
  // The rating of the last best among the rated charts. With fewer bests than that the bar is 1,
  // so a play rated 0 never counts as competition.
  const lowest = Math.max(1, rated[ratedCharts - 1] ?? 0);
  const workouts = Map.groupBy(healthOf(world)(player).sessions, ({ started_at_utc }) =>
    dayIn(settings.timezone, readTime(started_at_utc)),
  );

  function caloriesOn(day: DayKey, plays: Session) {
    const watched = sum((workouts.get(day) ?? []).map(({ calories }) => readNumber(calories)));
    // A sum of 0 counts as no watch, and the estimate takes over. At 60 kg, a level 16 song of 120
    // s costs 60 * 13 * 120 / 3600 = 26 kcal.
    if (watched) return { calories: watched, calories_source: "watch" };
    const weight = readNumber(settings.weight_kg);
    if (!weight) return { calories: null, calories_source: null };
    const estimate = sum(plays.map((play) => energyOf(play, weight)));
    return { calories: Math.round(estimate), calories_source: "estimate" };
  }

  return (day: DayKey, plays: Session): DayActual => {
    const rows = plays.map((play) => ({
      id: play.id,
      band: bandOf(levels, play.chart),
      mode: play.chart.mode,
      level: play.chart.level,
      title: play.chart.song.title,
      competition: ratingOf(play) >= lowest,
      hj: isHard(play),
      cleared: isPass(play.result),
      grade: play.result.grade,
      score: play.result.score,
    }));
    const count = (band: PlanBand) => rows.filter((row) => row.band === band).length;
    const cleared = rows.filter((row) => row.cleared);
    const minutes = Math.round(minutesElapsed(plays));
    // Of 8 plays the first 2 and the last 2 are compared. Below 3 plays this is 0, which has to be
    // caught further down: slice(-0) would return the whole day.
    const third = Math.floor(plays.length / 3);
    const { hr } = sessionSummary(plays);
    return {
      type_actual: readType(plays.length, minutes, count),
      plays: plays.length,
      clears: cleared.length,
      minutes_elapsed: minutes,
      minutes_active: Math.round(sum(plays.map(({ chart }) => chart.song.seconds)) / 60),
      load: sum(plays.map(loadOf)),
      top_level_cleared: Math.max(0, ...cleared.map(({ level }) => level)),
      hr_avg: readNumber(hr?.hr_avg),
      hr_peak: readNumber(hr?.hr_peak),
      ...caloriesOn(day, plays),
      accuracy: accuracyOf(plays),
      accuracy_early: third ? accuracyOf(plays.slice(0, third)) : null,
      accuracy_late: third ? accuracyOf(plays.slice(-third)) : null,
      by_band: {
        easy: { plays: count("easy") },
        steady: { plays: count("steady") },
        threshold: { plays: count("threshold") },
        vo2max: { plays: count("vo2max") },
      },
      competition_plays: rows.filter((row) => row.competition).length,
      hj_plays: rows.filter((row) => row.hj).length,
      zone_seconds: hr?.zone_seconds ?? null,
      play_rows: rows,
    };
  };
}
