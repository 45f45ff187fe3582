import { useQueryClient } from "@tanstack/react-query";
import { perhapsDone } from "@/api/lostAnswers";
import type { RecentPlaysImport } from "@/api/records/piugame";
import { piugameApi } from "@/api/registry";
import { currentSession } from "@/api/session";
import {
  type HeartRateSyncResult,
  syncHeartRateAfterPiugameSync,
} from "@/kit/heartRate/syncHeartRate";
import { useWrite } from "@/ui/useWrite";
import { refreshImported } from "./syncStatus";

/** Each page says in its own words how it went. */
type Tell = {
  imported: (answer: RecentPlaysImport) => void;
  /** Follows later, for the plays of that answer. */
  heartRate: (result: HeartRateSyncResult, answer: RecentPlaysImport) => void;
  failed: (error: Error) => void;
};

/** Imports the user's latest plays, and then the heart rates that a watch has recorded for them. */
export function useImportRecentPlays(userId: string, tell: Tell) {
  const client = useQueryClient();
  return useWrite({
    name: "import-recent-plays",
    mutationFn: () => piugameApi.syncRecentlyPlayed().catch(perhapsDone),
    onSuccess(received) {
      const answer = received ?? {};
      refreshImported(client);
      tell.imported(answer);
      const session = currentSession();
      void syncHeartRateAfterPiugameSync(userId).then((result) => {
        if (!session.isOver()) tell.heartRate(result, answer);
      });
    },
    onError(error) {
      // After a timeout the plays may have come all the same.
      refreshImported(client);
      tell.failed(error);
    },
  });
}
