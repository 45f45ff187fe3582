import type { LiveDirectoryEntry } from "@/api/records/live";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time";

/** "12m live", "2h live", "1h 5m". */
export function formatSessionAge(startedAt: string | null | undefined, now = Date.now()) {
  if (!startedAt) return "Just started";
  const minutes = Math.floor((now - readTime(startedAt)) / 60_000);
  if (Number.isNaN(minutes)) return "Live now";
  if (minutes < 1) return "Just started";
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  if (hours < 1) return `${minutes}m live`;
  return rest ? `${hours}h ${rest}m` : `${hours}h live`;
}

/** "2 requests (3 queued)"; empty while nobody waits for a song. */
export function requestsLabel(counts: LiveDirectoryEntry["request_counts"]) {
  const open = readNumber(counts?.open);
  const queued = readNumber(counts?.queued);
  if (open <= 0) return "";
  return plural(open, "request") + (queued > 0 ? ` (${queued} queued)` : "");
}
