/*
 * Runs the search for heart rates of past plays and keeps its state in one store that components
 * read through a hook. A run passes from running, through its progress reports, to a result. Each
 * step replaces the whole state, so a result doesn't stand beside a running flag. Whatever arrives
 * after the session has ended is dropped.
 */
import type { Id } from "@/api/address";
import { currentSession, watchSessions } from "@/api/session";
import { type BackfillProgress, backfillHeartRateHistory } from "@/kit/heartRate/backfillHeartRate";
import { refreshHeartRates } from "@/kit/heartRate/queries";
import type { BackfillResult } from "@/kit/heartRate/watch/result";
import { plural } from "@/lib/labels";
import { createStore, useStore } from "@/lib/store";
import { unbroken } from "@/platform/unbroken";

type Backfill = { running?: boolean; progress?: BackfillProgress; result?: BackfillResult };

/** Lives outside of the page, since it goes on when the page is closed. */
const backfill = createStore<Backfill>({});

export const useBackfill = () => useStore(backfill);

// The next account must not see the progress or result of the last one. Clearing the running flag
// also lets it start a backfill of its own.
watchSessions(() => backfill.set(() => ({})));

/**
 * A run keeps its state here, since losing the running flag would let a second one start beside
 * it.
 */
export const forgetResult = () => backfill.set((now) => (now.running ? now : {}));

export async function startBackfill(userId: Id) {
  // The flag is set before anything is awaited, so a second press already finds it.
  if (backfill.get().running) return;
  // Taken before the wait, so isOver speaks of the session that started the run, not of one that
  // began since.
  const session = currentSession();
  backfill.set(() => ({ running: true }));
  const showProgress = (progress: BackfillProgress) => {
    if (!session.isOver()) backfill.set(() => ({ running: true, progress }));
  };
  const result = await unbroken(() => backfillHeartRateHistory(userId, showProgress));
  if (session.isOver()) return;
  backfill.set(() => ({ result }));
  if (result.state === "done") refreshHeartRates();
}

export function progressText(progress: BackfillProgress | undefined) {
  if (!progress) return "Reading your history…";
  const { daysDone, totalDays, playsMatched } = progress;
  return `Day ${daysDone}/${totalDays} · ${playsMatched} plays matched`;
}

export function resultText(result: BackfillResult) {
  switch (result.state) {
    // Finding nothing is still "done", and so no error. With 3 of 40 plays matched on 1 day, the
    // text ends in "3 of 40 past plays across 1 day."
    case "done":
      return result.matched > 0
        ? `Recovered heart rate for ${result.matched} of ${result.totalPlays} past plays across ${plural(result.days, "day")}.`
        : "No recoverable heart rate found for past plays (no watch data in those windows).";
    case "denied":
      return "Health access not granted — enable it in Settings to backfill.";
    case "others":
      return "The heart rates on this phone go to another account. Allow access above, and they come to yours.";
    case "unavailable":
      return "No HealthKit / Health Connect on this device.";
    case "error":
      return `Couldn’t finish: ${result.message}`;
  }
}
