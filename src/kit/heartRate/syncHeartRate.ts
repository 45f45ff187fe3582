import type { Id } from "@/api/address";
import type { HeartRateUpload } from "@/api/records/health";
import type { Play } from "@/api/records/plays";
import { healthApi, piugameApi } from "@/api/registry";
import { currentSession, type Session } from "@/api/session";
import { readNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";
import { unbroken } from "@/platform/unbroken";
import { whileInFront } from "@/platform/whileInFront";
import { refreshHeartRates } from "./queries";
import { type HeartRateSample, healthKit } from "./watch/healthKit";
import {
  computePlayHr,
  HR_WINDOW_AFTER_MS,
  HR_WINDOW_BEFORE_MS,
  highestBpm,
  pickBestWorkout,
  samplesWithin,
  summariseWorkout,
  timedPlays,
} from "./watch/matching";
import { failed, type HeartRateSyncResult, refusedAccess } from "./watch/result";

export type { HeartRateSyncResult } from "./watch/result";

/** The maximum that determines the zones. What was just read may be higher than all the service has seen. */
async function maximumFor(samples: readonly HeartRateSample[], session: Session) {
  const highest = highestBpm(samples);
  const profile = await session.during(() => healthApi.hrProfile()).catch(() => null);
  const manual = readNumber(profile?.max_hr_manual);
  return manual > 0 ? manual : Math.max(highest, readNumber(profile?.max_hr_observed));
}

/**
 * Uploads the heart rate of these plays, and of the workout in which most of them were played, as far as a watch has
 * recorded them. Rejects when the upload fails.
 */
async function syncHeartRateForPlays(
  plays: readonly Play[],
  userId: Id,
  session: Session,
): Promise<HeartRateSyncResult> {
  const refusal = await refusedAccess(userId);
  if (refusal) return refusal;
  const played = timedPlays(plays);
  if (!played.length) return { state: "no-data" };
  const times = played.map(({ playedAt }) => playedAt);
  const span = [
    Math.min(...times) - HR_WINDOW_BEFORE_MS,
    Math.max(...times) + HR_WINDOW_AFTER_MS,
  ] as const;
  const [samples, workouts] = await whileInFront(() =>
    Promise.all([healthKit.getHeartRateSamples(...span), healthKit.getWorkoutsInRange(...span)]),
  );
  const matched = played.flatMap(
    ({ id, playedAt }) => computePlayHr(id, playedAt, samples, workouts) ?? [],
  );
  const workout = samples.length ? pickBestWorkout(workouts, played) : undefined;
  const recorded = workout ? samplesWithin(samples, workout.start, workout.end) : [];
  const upload: HeartRateUpload = { plays: matched };
  if (workout && recorded.length) {
    const maxHr = await maximumFor(samples, session);
    upload.session = summariseWorkout(workout, played, recorded, maxHr);
  }
  if (!matched.length && !upload.session) return { state: "no-data" };
  // The health store takes its time. Whoever has signed in meanwhile must not get these heart rates.
  await session.during(() => healthApi.uploadHeartRate(upload));
  refreshHeartRates();
  return { state: "uploaded", uploaded: matched.length };
}

/** For the plays that an import has just brought, among the latest ones. Never rejects. */
export async function syncHeartRateAfterPiugameSync(
  userId: Id | null | undefined,
): Promise<HeartRateSyncResult> {
  if (!userId) return { state: "unavailable" };
  const session = currentSession();
  try {
    const { plays } = await piugameApi.recentlyPlayed(userId, { sort: "desc", limit: 50 });
    const latest = recordsIn(plays);
    if (!latest.length) return { state: "no-data" };
    return await unbroken(() => syncHeartRateForPlays(latest, userId, session));
  } catch (error) {
    return failed(error);
  }
}
