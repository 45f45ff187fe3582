import { toolsApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { notify, notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { hypotheticalTitlesQuery } from "../queries";

/** Takes a minute, during which the player may look at other pages: its outcome is told everywhere. */
export function useImportPhoenix1() {
  const { write, isPending } = useWrite({
    name: "phoenix-1-import",
    mutationFn: toolsApi.importPhoenix1,
    onSuccess: (answer) =>
      notify("Import complete", `Brought in ${readNumber(answer?.scraped)} Phoenix 1 charts.`),
    onError: (error) => notifyFailure("Import failed", error),
    // Until the new report is here, the old one would offer the import once more.
    settledBy: { queryKey: hypotheticalTitlesQuery.queryKey },
  });
  return { busy: isPending, start: () => write() };
}
