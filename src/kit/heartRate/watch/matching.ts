import type { CardioSession, PlayHeartRate } from "@/api/records/health";
import type { Play } from "@/api/records/plays";
import { readNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time/instants";
import { hrZoneFor, type ZoneSeconds } from "../heartRate";
import type { HealthWorkout, HeartRateSample } from "./healthKit";

/** The service knows when a play ended, so its heart rate lies mostly before that. */
export const HR_WINDOW_BEFORE_MS = 95_000;
export const HR_WINDOW_AFTER_MS = 20_000;
const HR_SERIES_MIN_SAMPLES = 5;
const HR_SERIES_POINTS = 40;
/** The longest time that one sample stands for. */
const HR_GAP_CAP_MS = 15_000;

/** What the matching needs to know of a play. Times are in milliseconds since the epoch. */
export type TimedPlay = { id: number; playedAt: number };

/** 0 for a time that can't be read. */
export const parsePlayedAt = (text: unknown) => readTime(text) || 0;

/** Leaves out plays without an id or a time. */
export const timedPlays = (plays: readonly Play[]): TimedPlay[] =>
  plays
    .map(({ id, play_id, played_at_utc, date_played }) => ({
      id: readNumber(id ?? play_id),
      playedAt: parsePlayedAt(played_at_utc || date_played),
    }))
    .filter(({ id, playedAt }) => id > 0 && playedAt > 0);

/** The index of the first sample at or after a time. */
function indexAt(samples: readonly HeartRateSample[], time: number) {
  let [low, high] = [0, samples.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((samples[middle] as HeartRateSample).t < time) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** The samples of a span, both ends included. They have to be in order, the oldest first. */
export const samplesWithin = (samples: readonly HeartRateSample[], start: number, end: number) =>
  samples.slice(indexAt(samples, start), indexAt(samples, end + 1));

/** There can be more samples than a function takes arguments. */
export const highestBpm = (samples: readonly HeartRateSample[]) =>
  samples.reduce((most, { bpm }) => Math.max(most, bpm), 0);

const figures = (samples: readonly HeartRateSample[]) => ({
  hr_avg: Math.round(samples.reduce((sum, { bpm }) => sum + bpm, 0) / samples.length),
  hr_peak: highestBpm(samples),
  hr_min: samples.reduce((least, { bpm }) => Math.min(least, bpm), Number.POSITIVE_INFINITY),
});

/** Evenly spread values of a longer list, among them the first and the last one. */
export function downsample(values: readonly number[], points = HR_SERIES_POINTS) {
  if (values.length <= points) return [...values];
  const last = values.length - 1;
  const valueAt = (point: number) => values[Math.round((point * last) / (points - 1))] as number;
  return Array.from({ length: points }, (_, point) => valueAt(point));
}

const isDuring = (time: number, { start, end }: HealthWorkout) => start <= time && time <= end;

/** Nothing for a play that no watch has recorded. */
export function computePlayHr(
  playId: number,
  playedAt: number,
  samples: readonly HeartRateSample[],
  workouts: readonly HealthWorkout[],
): PlayHeartRate | undefined {
  const own = samplesWithin(samples, playedAt - HR_WINDOW_BEFORE_MS, playedAt + HR_WINDOW_AFTER_MS);
  const [first, last] = [own[0], own.at(-1)];
  if (!first || !last) return undefined;
  return {
    play_id: playId,
    ...figures(own),
    hr_duration_s: Math.round((last.t - first.t) / 1_000),
    hr_series: own.length < HR_SERIES_MIN_SAMPLES ? [] : downsample(own.map(({ bpm }) => bpm)),
    source: workouts.some((workout) => isDuring(playedAt, workout)) ? "workout" : "samples",
  };
}

const playsDuring = (workout: HealthWorkout, plays: readonly TimedPlay[]) =>
  plays.filter(({ playedAt }) => isDuring(playedAt, workout)).length;

/** The workout with the most plays, then the longest, then the latest. `workouts` are in order, the latest first. */
export function pickBestWorkout(workouts: readonly HealthWorkout[], plays: readonly TimedPlay[]) {
  let best: HealthWorkout | undefined;
  let most = 0;
  for (const workout of workouts) {
    const count = playsDuring(workout, plays);
    const isLonger = !!best && workout.end - workout.start > best.end - best.start;
    if (count > most || (count === most && isLonger)) [best, most] = [workout, count];
  }
  return best;
}

/** How long the heart rate was in each zone. */
export function zoneSeconds(samples: readonly HeartRateSample[], maxHr: number): ZoneSeconds {
  // There are far fewer heart rates than samples.
  const zones = new Map<number, ReturnType<typeof hrZoneFor>["key"]>();
  const total: ZoneSeconds = {};
  samples.forEach(({ t, bpm }, index) => {
    const next = samples[index + 1];
    const zone = zones.get(bpm) ?? hrZoneFor(bpm, maxHr).key;
    zones.set(bpm, zone);
    const ms = next ? Math.min(Math.max(0, next.t - t), HR_GAP_CAP_MS) : 1_000;
    total[zone] = (total[zone] ?? 0) + ms / 1_000;
  });
  return Object.fromEntries(
    Object.entries(total).map(([zone, seconds]) => [zone, Math.round(seconds)]),
  );
}

const serverTime = (time: number) => new Date(time).toISOString().slice(0, 19).replace("T", " ");

/** `samples` are the workout's own, and there has to be one. */
export const summariseWorkout = (
  workout: HealthWorkout,
  plays: readonly TimedPlay[],
  samples: readonly HeartRateSample[],
  maxHr: number,
): CardioSession => ({
  workout_uuid: workout.uuid,
  started_at_utc: serverTime(workout.start),
  ended_at_utc: serverTime(workout.end),
  duration_s: Math.round((workout.end - workout.start) / 1_000),
  ...figures(samples),
  calories: Math.round(workout.calories),
  zone_seconds: zoneSeconds(samples, maxHr),
  play_count: playsDuring(workout, plays),
  source: "workout",
});
