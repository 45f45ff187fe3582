/*
 * Reads the service's answers about training load and population into typed records and offers
 * each as query options for one player. The readers are built from the inside out: small ones for
 * clears, likely passes and standings are composed into one reader per answer. Each query function
 * awaits the API call, passes the answer through recordFrom and then through that reader, so the
 * cache holds the finished record and not the raw answer. Both queries carry the same meta entry,
 * follows with "scores".
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  LandscapePoint,
  LikelyPass,
  ModePopulation,
  TargetClear,
  TrainingLoad,
  TrainingModeProfile,
  TrainingPopulation,
} from "@/api/records/training";
import { piugameApi } from "@/api/registry";
import { findNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";
import { recordFrom, textsIn } from "@/lib/records";

/**
 * Merged into the interface of that module, which makes the two keys known there without it
 * importing this feature. The tuples have to match the queryKey arrays below, where the user id
 * keeps the answers of two players apart.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "training-load": [userId: string];
    "training-population": [userId: string];
  }
}

const readClear = recordReader<TargetClear>({
  song_title: text,
  jacket_url: text,
  background_url: text,
  grade: text,
});

/**
 * The inner reader describes a target that is there, so NonNullable takes the empty case out of
 * its type.
 */
const readLikelyPass = recordReader<LikelyPass>({
  confidence: text,
  predicted_grade: text,
  reasons: textsIn,
  target: recordOf(recordReader<NonNullable<LikelyPass["target"]>>({ clears: listOf(readClear) })),
});

/** Plain values by level. */
const byLevel = recordOf(recordReader<object>({}));

/**
 * One reader serves overall, single and double in readLoad, so a field added here is read in all
 * three.
 */
const profile = recordOf(
  recordReader<TrainingModeProfile>({
    training_status: text,
    training_color: text,
    likely_pass: recordOf(readLikelyPass),
    grade_predictions: byLevel,
  }),
);

const readLoad = recordReader<TrainingLoad>({
  overall: profile,
  single: profile,
  double: profile,
  // A day without a value keeps its place.
  ewma_history: untouched,
  last_synced_at: text,
});

/** What a player's plays of the last weeks add up to, in each mode. */
export const trainingLoadQuery = (userId: string) =>
  queryOptions({
    queryKey: ["training-load", userId],
    queryFn: async () => readLoad(recordFrom(await piugameApi.trainingLoad(userId))),
    meta: { follows: "scores" },
  });

/** What tells a percentile, a milestone or a ceiling. */
const standing = recordOf(
  recordReader<Record<string, unknown>>({
    percentile: findNumber,
    rank: findNumber,
    total_users: findNumber,
    target_level: findNumber,
    gap_percent: findNumber,
    ceiling_level: findNumber,
    delta: findNumber,
  }),
);

const population = recordOf(
  recordReader<ModePopulation>({
    percentile: standing,
    milestone: standing,
    ceiling: standing,
    scatter: listOf(
      recordReader<LandscapePoint>({
        username: text,
        avg_load_per_clear: findNumber,
        comfortable_level: findNumber,
        ceiling_level: findNumber,
        avatar_url: text,
      }),
    ),
  }),
);

const readPopulation = recordReader<TrainingPopulation>({
  single: population,
  double: population,
});

/** Where a player stands among all others, in each mode. */
export const trainingPopulationQuery = (userId: string) =>
  queryOptions({
    queryKey: ["training-population", userId],
    queryFn: async () => readPopulation(recordFrom(await piugameApi.trainingPopulation(userId))),
    meta: { follows: "scores" },
  });
