import type { PumbilityImport, RecentPlaysImport } from "@/api/records/piugame";
import type { PiugameSyncStatus } from "@/api/records/plays";
import type { HeartRateSyncResult } from "@/kit/heartRate/syncHeartRate";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";

/** How far the import of the best scores is. The total is 0 until the service knows it. */
export function importProgress({ sync_progress, sync_total }: PiugameSyncStatus) {
  const [done, total] = [readNumber(sync_progress), readNumber(sync_total)];
  return { done, total, label: `Importing best scores… ${done}/${total || "?"}` };
}

export const recentPlaysLine = ({ plays_count, scores_updated }: RecentPlaysImport) =>
  `Synced ${readNumber(plays_count)} recent plays · ${readNumber(scores_updated)} best scores updated`;

export const pumbilityLine = ({ pumbility_value, scores_count }: PumbilityImport) =>
  `Pumbility synced: ${fmtNum(pumbility_value)} (${readNumber(scores_count)} top scores)`;

/** What follows the line of the imported plays once their heart rate has been looked for. */
export function heartRateNote(result: HeartRateSyncResult) {
  switch (result.state) {
    case "uploaded":
      return result.uploaded > 0 ? ` · ❤️ heart rate on ${result.uploaded} plays` : "";
    case "denied":
      return " · ❤️ Health access not granted";
    case "others":
      return " · ❤️ this phone’s heart rates go to another account";
    case "no-data":
      return " · ❤️ no heart-rate data for these plays";
    case "error":
      return ` · ❤️ HR error: ${result.message}`;
    default:
      return "";
  }
}
