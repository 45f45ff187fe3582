import type {
  ExerciseRecord,
  HealthRecordType,
  HeartRatePage,
  healthStore as phoneStore,
  TimeSpan,
} from "./healthStore";

/** What the preview's health store holds. All times are in milliseconds since the epoch. */
export type PreviewHealth = {
  available: boolean;
  granted: boolean;
  /** Whether the user agrees when asked. */
  grantOnRequest: boolean;
  heartRate: { t: number; bpm: number }[];
  workouts: {
    id: string;
    start: number;
    end: number;
    type: number;
    totalKcal?: number;
    activeKcal?: number;
  }[];
};

const key = "preview.health";
const pageSize = 1_000;
const types: HealthRecordType[] = [
  "HeartRate",
  "ExerciseSession",
  "TotalCaloriesBurned",
  "ActiveCaloriesBurned",
];

let known = { stored: "", health: {} as Partial<PreviewHealth> };

/** Browsers have no health store. This one holds what is under the key in local storage. */
function read() {
  const stored = localStorage.getItem(key) ?? "{}";
  // Reading a long night anew for each page would take longer than the app does.
  if (stored !== known.stored) {
    const health: Partial<PreviewHealth> = JSON.parse(stored);
    health.heartRate?.sort((a, b) => b.t - a.t);
    known = { stored, health };
  }
  return { heartRate: [], workouts: [], ...known.health };
}

const isoTime = (time: number) => new Date(time).toISOString();

const workoutsIn = ({ start, end }: TimeSpan) =>
  read().workouts.filter((workout) => workout.start <= end && workout.end >= start);

export const healthStore: typeof phoneStore = {
  isPresent: async () => !!read().available,
  initialize: async () => true,
  granted: async () => (read().granted ? types : []),
  async request() {
    const health = read();
    const granted = !!(health.granted || health.grantOnRequest);
    localStorage.setItem(key, JSON.stringify({ ...health, granted }));
    return granted ? types : [];
  },
  async requestHistory() {},
  async heartRates({ start, end }, pageToken): Promise<HeartRatePage> {
    const from = Number(pageToken ?? 0);
    const samples = read().heartRate.filter(({ t }) => t >= start && t <= end);
    return {
      records: samples
        .slice(from, from + pageSize)
        .map(({ t, bpm }) => ({ samples: [{ time: isoTime(t), beatsPerMinute: bpm }] })),
      pageToken: samples.length > from + pageSize ? String(from + pageSize) : undefined,
    };
  },
  workouts: async (span) =>
    workoutsIn(span).map(
      ({ id, start, end, type }): ExerciseRecord => ({
        startTime: isoTime(start),
        endTime: isoTime(end),
        exerciseType: type,
        metadata: { id },
      }),
    ),
  totalKilocalories: async (span) => workoutsIn(span)[0]?.totalKcal,
  activeKilocalories: async (span) => workoutsIn(span)[0]?.activeKcal,
};
