/*
 * Fetches the plays that lack a heart rate, groups them by day, and matches each day against the
 * samples and workouts in the phone's health store. Days are handled one after another, and
 * matches pile up in a shared list that is uploaded whenever it is long enough, and once more at
 * the end. Calls to the service and to the health store run under the session taken at the start,
 * so a change of player stops the work.
 */
import type { Id } from "@/api/address";
import type { PlayHeartRate } from "@/api/records/health";
import { healthApi } from "@/api/registry";
import { currentSession } from "@/api/session";
import { recordsIn } from "@/lib/records";
import { whileInFront } from "@/platform/whileInFront";
import { healthKit } from "./watch/healthKit";
import {
  computePlayHr,
  HR_WINDOW_AFTER_MS,
  HR_WINDOW_BEFORE_MS,
  type TimedPlay,
  timedPlays,
} from "./watch/matching";
import { type BackfillResult, failed, refusedAccess } from "./watch/result";

export type BackfillProgress = { totalDays: number; daysDone: number; playsMatched: number };

/** So many plays make an upload. */
const BACKFILL_FLUSH_PLAYS = 100;
const DAY_MS = 86_400_000;

/** By day in UTC, the oldest first. */
function byDay(plays: readonly TimedPlay[]) {
  const days = new Map<number, TimedPlay[]>();
  for (const play of plays) {
    // Rounds down to midnight UTC, which then serves as the key: 1,700,000,000,000 becomes
    // 1,699,920,000,000.
    const day = Math.floor(play.playedAt / DAY_MS) * DAY_MS;
    days.set(day, [...(days.get(day) ?? []), play]);
  }
  return [...days].sort(([a], [b]) => a - b);
}

async function matchDay(day: number, plays: readonly TimedPlay[]) {
  // With a margin, for plays around midnight.
  const span = [day - HR_WINDOW_BEFORE_MS, day + DAY_MS + HR_WINDOW_AFTER_MS] as const;
  const [samples, workouts] = await Promise.all([
    healthKit.getHeartRateSamples(...span),
    healthKit.getWorkoutsInRange(...span, { withCalories: false }),
  ]);
  // A play without a match gives an empty list, which flatMap drops.
  return plays.flatMap(({ id, playedAt }) => computePlayHr(id, playedAt, samples, workouts) ?? []);
}

async function backfill(
  userId: Id,
  onProgress?: (progress: BackfillProgress) => void,
): Promise<BackfillResult> {
  // Taken before the first await, so that a sign-out during the waiting can be noticed.
  const session = currentSession();
  const refusal = await refusedAccess(userId);
  if (refusal) return refusal;
  await healthKit.requestHistory();
  const { plays } = await session.during(() => healthApi.playsNeedingHr());
  const lacking = timedPlays(
    recordsIn(plays).map(({ id, played_at_utc }) => ({ id, played_at_utc })),
  );
  const days = byDay(lacking);
  const progress = { totalDays: days.length, daysDone: 0, playsMatched: 0 };

  let waiting: PlayHeartRate[] = [];
  // The list is emptied only after the upload has succeeded. If it rejects, the plays stay and go
  // along next time.
  const upload = async () => {
    await session.during(() => healthApi.uploadHeartRate({ plays: waiting }));
    waiting = [];
  };

  for (const [day, played] of days) {
    try {
      const matched = await session.during(() => whileInFront(() => matchDay(day, played)));
      waiting.push(...matched);
      progress.playsMatched += matched.length;
      // Checked after a whole day is added, so an upload can exceed the limit: 60 waiting plays
      // and 70 new ones go out as 130.
      if (waiting.length >= BACKFILL_FLUSH_PLAYS) await upload();
    } catch (error) {
      // What couldn't be sent goes with the next upload. Only the end of the session ends the backfill.
      if (session.isOver()) throw error;
    }
    // Failed days count too, so the progress still reaches the total.
    progress.daysDone += 1;
    // A copy, because the loop goes on changing its own object.
    onProgress?.({ ...progress });
  }
  // Outside the try block: if this last upload fails, no later one could make up for it, and the
  // whole backfill ends as failed.
  if (waiting.length) await upload();
  return {
    state: "done",
    matched: progress.playsMatched,
    days: days.length,
    totalPlays: lacking.length,
  };
}

/** Looks for the heart rate of every play that has none, and uploads what it finds. Never rejects. */
export const backfillHeartRateHistory = (
  userId: Id,
  onProgress?: (progress: BackfillProgress) => void,
) => backfill(userId, onProgress).catch(failed);
