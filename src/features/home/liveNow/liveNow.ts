/*
 * Turns the start of a session and its request counts into the short facts on its card.
 */
import type { LiveDirectoryEntry } from "@/api/records/live";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { hoursAndMinutes } from "@/lib/time/ages";
import { readTime } from "@/lib/time/instants";

/** "12m live", "2h live", "1h 5m". */
export function formatSessionAge(startedAt: string | null | undefined, now = Date.now()) {
  if (!startedAt) return "Just started";
  const minutes = Math.floor((now - readTime(startedAt)) / 60_000);
  // NaN fails every comparison, so without this line it would slip past the next test and be
  // formatted.
  if (Number.isNaN(minutes)) return "Live now";
  // This also catches a start that lies after `now`, where the minutes are negative.
  if (minutes < 1) return "Just started";
  const length = hoursAndMinutes(minutes);
  // A space means that there are both hours and minutes, as in 65 minutes, "1h 5m", which goes
  // without the word.
  return length.includes(" ") ? length : `${length} live`;
}

/** "2 requests (3 queued)"; empty while nobody waits for a song. */
export function requestsLabel(counts: LiveDirectoryEntry["request_counts"]) {
  const open = readNumber(counts?.open);
  const queued = readNumber(counts?.queued);
  // Queued requests alone say nothing: 0 open and 3 queued give an empty text.
  if (open <= 0) return "";
  return plural(open, "request") + (queued > 0 ? ` (${queued} queued)` : "");
}
