import { useQueryClient } from "@tanstack/react-query";
import { piugameApi } from "@/api/registry";
import { currentSession } from "@/api/session";
import { syncHeartRateAfterPiugameSync } from "@/kit/heartRate/syncHeartRate";
import { refreshScores } from "@/kit/scoreSite/syncStatus";
import { notify, notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { heartRateNotice, importLine } from "./notices";

/** Imports the user's latest plays, and then the heart rates that a watch has recorded for them. */
export function useSyncRecentPlays(userId: string) {
  const client = useQueryClient();
  return useWrite({
    // The account page runs the same import.
    name: "import-recent-plays",
    mutationFn: () => piugameApi.syncRecentlyPlayed(),
    onSuccess(answer) {
      void client.invalidateQueries({ queryKey: ["piugame-sync-status"] });
      refreshScores(client);
      notify("Sync complete", importLine(answer ?? {}));
      const session = currentSession();
      void syncHeartRateAfterPiugameSync(userId).then((result) => {
        if (session.isOver()) return;
        if (result.state === "uploaded") refreshScores(client);
        const notice = heartRateNotice(result);
        if (notice) notify(...notice);
      });
    },
    onError: (error) =>
      notifyFailure("Sync failed", error, "Could not sync recent plays. Try again in a moment."),
  });
}
