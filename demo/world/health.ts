import type { CardioSession, HeartRateUpload, HrProfile } from "@/api/records/health";
import { DEFAULT_MAX_HR } from "@/kit/heartRate/heartRate";
import { readNumber } from "@/lib/numbers";
import type { PreviewHealth } from "@/platform/healthStore.web";
import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";
import type { WorldPlay } from "./plays.ts";
import { createRandom } from "./random.ts";
import { type Session, sessionSummary, sessionsOf } from "./sessions.ts";
import { day, hour, minute, serverTime } from "./time.ts";
import type { World } from "./world.ts";

/** The phone's and the service's name for the workout of an evening. */
const workoutIdOf = ([first]: Session) => `workout-${first.id}`;

const endOf = (evening: Session) => (evening.at(-1) as WorldPlay).at;

function workoutOf(evening: Session): CardioSession | undefined {
  const { hr, estimatedKcal } = sessionSummary(evening);
  // An evening isn't a workout if a watch has recorded only a song or two.
  if (!hr || readNumber(hr.play_count) < 5) return undefined;
  const [start, end] = [evening[0].at - 3 * minute, endOf(evening) + 3 * minute];
  return {
    workout_uuid: workoutIdOf(evening),
    started_at_utc: serverTime(start),
    ended_at_utc: serverTime(end),
    duration_s: Math.round((end - start) / 1_000),
    hr_avg: readNumber(hr.hr_avg),
    hr_peak: readNumber(hr.hr_peak),
    hr_min: 88,
    calories: readNumber(estimatedKcal),
    zone_seconds: hr.zone_seconds ?? {},
    play_count: evening.length,
    source: "workout",
  };
}

/** What the service knows of a player's heart. */
function createHealth({ plays, players }: World, account: Account) {
  const [, ...earlier] = sessionsOf(plays, account);
  const peaks = plays.of(account.id).map(({ heart }) => readNumber(heart?.hr_peak));
  // The second workout has no calories and the fourth no zones, as some watches record them.
  let sessions = earlier
    .values()
    .map(workoutOf)
    .filter((session) => session !== undefined)
    .take(9)
    .toArray()
    .map((session, place) => ({
      ...session,
      ...(place === 1 && { calories: 0 }),
      ...(place === 3 && { zone_seconds: {} }),
    }));
  let observed = Math.max(account === players[0] ? 187 : 0, ...peaks);
  let manual = 0;
  const uploaded = new Set<WorldPlay>();

  return {
    /** The latest first. */
    get sessions() {
      return sessions;
    },
    get profile() {
      return {
        max_hr_manual: manual,
        max_hr_observed: observed,
        max_hr_effective: manual || observed || DEFAULT_MAX_HR,
      } satisfies HrProfile;
    },
    setMaximum(maximum: number) {
      manual = maximum;
    },
    /**
     * The plays of the last twelve days played whose heart rate no phone has sent. Some have one from the start: the
     * others alone would fit into one upload.
     */
    lacking() {
      const days = Map.groupBy(plays.of(account.id), ({ at }) => Math.floor(at / day));
      return [...days.values()]
        .slice(-12)
        .flat()
        .filter((play) => !uploaded.has(play));
    },
    receive({ plays: summaries, session }: HeartRateUpload) {
      for (const { play_id, source, hr_series, ...figures } of summaries) {
        const play = plays.play(play_id);
        if (play?.player !== account) continue;
        observed = Math.max(observed, figures.hr_peak);
        play.heart = {
          ...figures,
          hr_series: JSON.stringify(hr_series),
          hr_source: source,
          hr_max: manual || observed,
        };
        uploaded.add(play);
      }
      if (!session) return;
      observed = Math.max(observed, session.hr_peak);
      // A later upload lacks the plays that are no longer among the latest.
      const known = sessions.find(({ workout_uuid }) => workout_uuid === session.workout_uuid);
      if (known && known.play_count > session.play_count) return;
      sessions = [
        session,
        ...sessions.filter(({ workout_uuid }) => workout_uuid !== session.workout_uuid),
      ].sort((a, b) => b.started_at_utc.localeCompare(a.started_at_utc));
    },
  };
}

export const healthOf = kept((world) => {
  const known = new Map<Account, ReturnType<typeof createHealth>>();
  return (account: Account) => {
    const health = known.get(account) ?? createHealth(world, account);
    known.set(account, health);
    return health;
  };
});

/** A heart that follows what is played. After the last song it goes on as if there were more. */
function recordHeart(evening: Session, until: number, stepMs: number) {
  const random = createRandom(workoutIdOf(evening));
  const samples: PreviewHealth["heartRate"] = [];
  let bpm = 96;
  for (let t = evening[0].at - 3 * minute; t <= until; t += stepMs) {
    const played = evening.find(({ at }) => at - 110_000 <= t && t <= at);
    const isLater = t > endOf(evening) + 2 * minute;
    const rest = isLater ? 150 + 16 * Math.sin(t / 45_000) : 106;
    const aim = played ? Math.min(184, 110 + 3 * played.chart.strain) : rest;
    bpm += (aim - bpm) * (1 - Math.exp(-stepMs / 35_000)) + random.int(-1, 1);
    samples.push({ t, bpm: Math.round(bpm) });
  }
  return samples;
}

/**
 * The phone's health store of somebody who wore a watch on the last evenings, for the preview. The watch is still on, so
 * that plays which are imported later have a heart rate too.
 */
export function watchOf({ plays }: World, account: Account, stepMs = 5_000): PreviewHealth {
  const now = Date.now();
  const evenings = sessionsOf(plays, account).slice(0, 16);
  const recorded = evenings.map((evening, place) => {
    const isTonight = place === 0 && now - endOf(evening) < 3 * hour;
    const end = isTonight ? now + 20 * minute : endOf(evening) + 3 * minute;
    const kcal = Math.round((end - evening[0].at) / 9_000);
    return {
      heartRate: recordHeart(
        evening,
        isTonight ? now + 3_600 * stepMs : end,
        isTonight ? stepMs : 5_000,
      ),
      workout: {
        id: workoutIdOf(evening),
        start: evening[0].at - 3 * minute,
        end,
        type: 16,
        totalKcal: place === 2 ? 0 : kcal,
        activeKcal: Math.round(kcal * 0.8),
      },
    };
  });
  return {
    available: true,
    granted: false,
    grantOnRequest: true,
    heartRate: recorded.flatMap(({ heartRate }) => heartRate),
    workouts: recorded.map(({ workout }) => workout),
  };
}
