import { readNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";
import { readTime } from "@/lib/time/instants";
import { wait } from "@/lib/wait";
import { type HealthRecordType, healthStore, type TimeSpan } from "@/platform/healthStore";
import { untilInFront } from "@/platform/whileInFront";

export type HeartRateSample = {
  /** Milliseconds since the epoch. */
  t: number;
  bpm: number;
};

export type HealthWorkout = {
  uuid: string;
  start: number;
  end: number;
  /** The health store's code of the exercise; 0 for none. */
  activityType: number;
  /** In kilocalories; 0 when unknown. */
  calories: number;
};

const wanted: readonly HealthRecordType[] = [
  "HeartRate",
  "ExerciseSession",
  "TotalCaloriesBurned",
  "ActiveCaloriesBurned",
];

const mostPages = 10;
const hour = 3_600_000;

/**
 * Health Connect finds a record by its start. A workout may have begun long before the first play, and some watches store
 * all heart rates of a workout as one record.
 */
const withEarlier = ({ start, end }: TimeSpan) => ({ start: start - 12 * hour, end });

async function settled<T>(work: Promise<T>, otherwise: T) {
  try {
    return await work;
  } catch {
    return otherwise;
  }
}

let initialisation: Promise<boolean> | undefined;

/** Once it has answered, the answer stays. After a failure, the next call tries again. */
function ensureInitialized() {
  initialisation ??= healthStore.initialize().catch(() => {
    initialisation = undefined;
    return false;
  });
  return initialisation;
}

async function askForAccess() {
  if (!(await ensureInitialized())) return false;
  if ((await healthStore.granted()).includes("HeartRate")) return true;
  // In the background, Android refuses without asking.
  await untilInFront();
  return (await healthStore.request(wanted)).includes("HeartRate");
}

async function workoutCalories(span: TimeSpan) {
  const total = readNumber(await settled(healthStore.totalKilocalories(span), 0));
  if (total > 0) return total;
  return readNumber(await settled(healthStore.activeKilocalories(span), 0));
}

async function readWorkouts(span: TimeSpan, withCalories: boolean) {
  const workouts: HealthWorkout[] = [];
  for (const record of recordsIn(await healthStore.workouts(withEarlier(span)))) {
    const [start, end] = [readTime(record.startTime), readTime(record.endTime)];
    if (!(start > 0 && end > start && end >= span.start)) continue;
    workouts.push({
      uuid: String(record.metadata?.id || `${start}-${end}`),
      start,
      end,
      activityType: readNumber(record.exerciseType),
      calories: withCalories ? await workoutCalories({ start, end }) : 0,
    });
  }
  return workouts.sort((a, b) => b.start - a.start);
}

/** For long calculations. Call it often: it pauses whenever nothing else has had a turn for a while. */
function createBreaks() {
  let since = Date.now();
  return async () => {
    if (Date.now() - since < 12) return;
    await wait(0);
    since = Date.now();
  };
}

/** A watch can leave hundreds of thousands of samples, too many to read or sort in one go without the app standing still. */
async function readSamples(span: TimeSpan) {
  const takeBreak = createBreaks();
  const hours = new Map<number, HeartRateSample[]>();
  const keep = (sample: HeartRateSample) => {
    if (!(sample.t >= span.start && sample.t <= span.end && sample.bpm > 0)) return;
    const at = Math.floor(sample.t / hour);
    const others = hours.get(at);
    if (others) others.push(sample);
    else hours.set(at, [sample]);
  };

  const searched = withEarlier(span);
  let page = await healthStore.heartRates(searched);
  for (let count = 1; ; count++) {
    for (const { samples } of recordsIn(page.records)) {
      for (const { time, beatsPerMinute } of recordsIn(samples)) {
        keep({ t: readTime(time), bpm: Math.round(readNumber(beatsPerMinute)) });
      }
      await takeBreak();
    }
    if (!page.pageToken || count === mostPages) break;
    page = await healthStore.heartRates(searched, page.pageToken);
  }

  const sorted: HeartRateSample[] = [];
  for (const [, samples] of [...hours].sort(([a], [b]) => a - b)) {
    for (const sample of samples.sort((a, b) => a.t - b.t)) sorted.push(sample);
    await takeBreak();
  }
  return sorted;
}

/** The app's only way to the phone's health data, and it only reads. No call ever fails: it finds nothing instead. */
export const healthKit = {
  isAvailable: () =>
    settled(
      healthStore.isPresent().then((isPresent) => isPresent && ensureInitialized()),
      false,
    ),
  /** Asks the user unless heart rates may be read already. */
  requestPermissions: () => settled(askForAccess(), false),
  /** Without it, the store holds back all that is older than 30 days before the first permission. */
  requestHistory: () => settled(untilInFront().then(healthStore.requestHistory), undefined),
  /** The latest first. Their calories take a read or two each. */
  getWorkoutsInRange: (
    start: number,
    end: number,
    { withCalories = true } = {},
  ): Promise<HealthWorkout[]> => settled(readWorkouts({ start, end }, withCalories), []),
  /** The oldest first. */
  getHeartRateSamples: (start: number, end: number): Promise<HeartRateSample[]> =>
    settled(readSamples({ start, end }), []),
};
