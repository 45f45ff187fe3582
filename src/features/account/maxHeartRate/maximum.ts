/*
 * Reads a typed maximum heart rate and words the one in use, without touching state or server.
 */
import type { HrProfile } from "@/api/records/health";
import { readNumber, readWhole } from "@/lib/numbers";

export const rangeError = "Enter a max HR between 120 and 230.";

/** The maximum that was typed, if it is a plausible one. */
export function readMaximum(entry: string) {
  const maximum = readWhole(entry);
  // Both limits are allowed: 120 and 230 pass, 119 and 231 give undefined.
  return maximum >= 120 && maximum <= 230 ? maximum : undefined;
}

/** "187 BPM (highest synced)" */
export function maximumInUse(profile: HrProfile | undefined) {
  if (!profile) return "…";
  // The first match wins, so a manual maximum hides a synced one.
  const origin =
    (readNumber(profile.max_hr_manual) > 0 && "manual") ||
    (readNumber(profile.max_hr_observed) > 0 && "highest synced") ||
    "default";
  return `${readNumber(profile.max_hr_effective)} BPM (${origin})`;
}

/**
 * A manual value of 0 means automatic.
 */
export function savedText({ max_hr_manual, max_hr_effective }: HrProfile) {
  const manual = readNumber(max_hr_manual);
  return manual > 0
    ? `Max HR set to ${manual} — zones updated.`
    : `Back to auto — using highest synced peak (${readNumber(max_hr_effective)}).`;
}
