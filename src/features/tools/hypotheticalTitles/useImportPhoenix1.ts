import { useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import type { HypotheticalTitlesReport } from "@/api/records/tools";
import { toolsApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { notify, notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { hypotheticalTitlesQuery, loadHypotheticalTitles } from "../queries";

/** Takes a minute, during which the player may look at other pages: its outcome is told everywhere. */
export function useImportPhoenix1() {
  const client = useQueryClient();
  const { write, isPending } = useWrite({
    name: "phoenix-1-import",
    mutationFn: toolsApi.importPhoenix1,
    // Only players without scores can import them.
    recover: () => async () => {
      const { has_scores, source_score_count } = await loadHypotheticalTitles();
      return has_scores ? { scraped: source_score_count } : undefined;
    },
    onSuccess(answer) {
      const { queryKey } = hypotheticalTitlesQuery;
      // A report without scores is wrong by now, and would offer the import once more.
      void client.resetQueries({
        queryKey,
        predicate: ({ state }) => !(state.data as HypotheticalTitlesReport | undefined)?.has_scores,
      });
      refreshAll(client, { scores: true });
      notify("Import complete", `Brought in ${readNumber(answer?.scraped)} Phoenix 1 charts.`);
    },
    onError: (error) => notifyFailure("Import failed", error),
  });
  return { busy: isPending, start: () => write() };
}
