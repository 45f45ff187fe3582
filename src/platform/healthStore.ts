import {
  aggregateRecord,
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  type Permission,
  readRecords,
  requestPermission,
  SdkAvailabilityStatus,
} from "react-native-health-connect";

export type TimeSpan = {
  /** Milliseconds since the epoch. */
  start: number;
  end: number;
};

/** What can be read. Every type has its own permission. */
export type HealthRecordType =
  "HeartRate" | "ExerciseSession" | "TotalCaloriesBurned" | "ActiveCaloriesBurned";

type HeartRateRecord = { samples: { time: string; beatsPerMinute: number }[] };

export type HeartRatePage = {
  records: HeartRateRecord[];
  /** For the next page; missing on the last one. */
  pageToken?: string;
};

export type ExerciseRecord = {
  startTime: string;
  endTime: string;
  exerciseType?: number;
  metadata?: { id?: string };
};

const during = ({ start, end }: TimeSpan) => ({
  operator: "between" as const,
  startTime: new Date(start).toISOString(),
  endTime: new Date(end).toISOString(),
});

const readable = (permissions: readonly { accessType: string; recordType: string }[] | undefined) =>
  (permissions ?? [])
    .filter(({ accessType }) => accessType === "read")
    .map(({ recordType }) => recordType);

/** The phone's store of health data, Health Connect. Any call may fail. */
export const healthStore = {
  isPresent: async () => (await getSdkStatus()) === SdkAvailabilityStatus.SDK_AVAILABLE,
  /** Has to succeed before the calls below. */
  initialize: async () => initialize(),

  /** The types that the user lets the app read. */
  granted: async () => readable(await getGrantedPermissions()),
  /** Asks the user for the missing ones, and returns what is granted then. */
  request: async (types: readonly HealthRecordType[]) =>
    readable(
      await requestPermission(
        types.map((recordType): Permission => ({ accessType: "read", recordType })),
      ),
    ),

  /**
   * Asks for what is older than 30 days before the first permission. The store doesn't tell whether it is granted, but
   * then it shows no sheet.
   */
  requestHistory: async () => {
    await requestPermission([{ accessType: "read", recordType: "ReadHealthDataHistory" }]);
  },

  /** The latest records first. */
  heartRates: async (span: TimeSpan, pageToken?: string): Promise<HeartRatePage> =>
    readRecords("HeartRate", {
      timeRangeFilter: during(span),
      ascendingOrder: false,
      pageSize: 1_000,
      ...(pageToken && { pageToken }),
    }),
  workouts: async (span: TimeSpan): Promise<ExerciseRecord[]> =>
    (await readRecords("ExerciseSession", { timeRangeFilter: during(span) })).records,

  totalKilocalories: async (span: TimeSpan): Promise<number | undefined> => {
    const request = { recordType: "TotalCaloriesBurned", timeRangeFilter: during(span) } as const;
    return (await aggregateRecord(request)).ENERGY_TOTAL?.inKilocalories;
  },
  activeKilocalories: async (span: TimeSpan): Promise<number | undefined> => {
    const request = { recordType: "ActiveCaloriesBurned", timeRangeFilter: during(span) } as const;
    return (await aggregateRecord(request)).ACTIVE_CALORIES_TOTAL?.inKilocalories;
  },
};
