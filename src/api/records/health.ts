import type { Id } from "../address";

/** A play's heart rate, as the app sends it. Plays have it in `PlayHeartRateFields`. */
export type PlayHeartRate = {
  play_id: number;
  hr_avg: number;
  hr_peak: number;
  hr_min: number;
  hr_duration_s: number;
  hr_series: number[];
  source: "workout" | "samples";
};

/** A recorded workout in which the player played. */
export type CardioSession = {
  /** The id that the phone's health store gave it. Another upload with the same id replaces it. */
  workout_uuid: string;
  started_at_utc: string;
  ended_at_utc: string;
  duration_s: number;
  hr_avg: number;
  hr_peak: number;
  hr_min: number;
  calories: number;
  /** By zone, from "z0" to "z5". */
  zone_seconds: Partial<Record<string, number>>;
  play_count: number;
  source: "workout";
};

export type HeartRateUpload = { plays: PlayHeartRate[]; session?: CardioSession };

export type CardioSessions = { sessions?: readonly CardioSession[] | null };

/** A player's maximum heart rate, on which the zones depend. 0 or missing for one that isn't known. */
export type HrProfile = {
  /** Set by the player. */
  max_hr_manual?: number | null;
  /** The highest that was ever uploaded. */
  max_hr_observed?: number | null;
  /** The one in use. */
  max_hr_effective?: number | null;
};

/** Plays without a heart rate. */
export type PlaysNeedingHr = { plays?: readonly { id: Id; played_at_utc?: string | null }[] };
