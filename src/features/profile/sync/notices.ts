/*
 * Words the notices that follow a sync. The functions only return text, and showing it is left to
 * the caller.
 */
import type { RecentPlaysImport } from "@/api/records/piugame";
import type { HeartRateSyncResult } from "@/kit/heartRate/syncHeartRate";
import { plural } from "@/lib/labels";

export const importLine = ({ plays_count, scores_updated }: RecentPlaysImport) =>
  `${plural(plays_count, "recent play")} pulled · ${plural(scores_updated, "best score")} updated.`;

/** Title and message; none where there is nothing to tell. */
export function heartRateNotice(
  result: HeartRateSyncResult,
): readonly [string, string] | undefined {
  switch (result.state) {
    case "uploaded":
      // With 0 plays uploaded nothing was attached, so there is no notice.
      return result.uploaded > 0
        ? ["Heart rate added", `❤️ BPM attached to ${plural(result.uploaded, "play")}.`]
        : undefined;
    case "denied":
      return [
        "Heart rate skipped",
        "Health access not granted — enable it in Settings to see BPM on your scores.",
      ];
    case "error":
      return ["Heart rate error", result.message];
    // Any state not named above stays silent, so a new one tells the user nothing until it gets a
    // case.
    default:
      return undefined;
  }
}
