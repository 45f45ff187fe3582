/*
 * Ties the import of recent plays to dialogs: one for its success or failure, and a separate one
 * for the heart rates.
 */
import { useImportRecentPlays } from "@/kit/scoreSite/useImportRecentPlays";
import { notify, notifyFailure } from "@/ui/dialogs";
import { heartRateNotice, importLine } from "./notices";

/** The import, told in notices. */
export const useSyncRecentPlays = (userId: string) =>
  useImportRecentPlays(userId, {
    imported: (answer) => notify("Sync complete", importLine(answer)),
    heartRate(result) {
      const notice = heartRateNotice(result);
      // The pair is spread into title and message; undefined can't be spread, hence the check.
      if (notice) notify(...notice);
    },
    failed: (error) =>
      notifyFailure("Sync failed", error, "Could not sync recent plays. Try again in a moment."),
  });
