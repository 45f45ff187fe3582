import type { LiveDirectoryEntry } from "@/api/records/live";
import { isLive, timeLive } from "@/kit/live/liveSession";
import { readNumber } from "@/lib/numbers";
import { readTime } from "@/lib/time/instants";

/** The colour of what runs at this moment. */
export const onAir = "emerald";

/** The running sessions with their totals, and the others. */
export function summarize(entries: readonly LiveDirectoryEntry[]) {
  const live = entries.filter(({ session }) => isLive(session));
  return {
    live,
    ended: entries.filter(({ session }) => !isLive(session)),
    viewers: live.reduce((sum, { session }) => sum + readNumber(session?.viewer_count), 0),
    followed: live.filter((entry) => entry.is_following).length,
  };
}

/** "just started", "45m live", "1h 5m live"; empty for what isn't a time. */
export function timeOnAir(startedAt: string | null | undefined, now: number) {
  const ms = now - readTime(startedAt);
  if (Number.isNaN(ms)) return "";
  return ms < 60_000 ? timeLive(ms) : `${timeLive(ms)} live`;
}
