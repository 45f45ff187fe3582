/*
 * Offers a player with nothing to rate an import, shown only if the report allows it, and a check
 * of the archive. The import's state comes from a hook called here, while the archive's is handed
 * down by the screen, which shares it with the results view.
 */
import type { HypotheticalTitlesReport } from "@/api/records/tools";
import { EARLIER_SCORE_SITE } from "@/settings";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";
import { NoteLine } from "./NoteLine";
import { useImportPhoenix1 } from "./useImportPhoenix1";
import type { Phoenix1Refresh } from "./useRefreshPhoenix1";

type EmptyViewProps = { report: HypotheticalTitlesReport; archive: Phoenix1Refresh };

/** For players without archived scores: two ways to get some. */
export function EmptyView({ report, archive }: EmptyViewProps) {
  // Called even when the import button is hidden, because hooks have to run in the same order on
  // each render.
  const { busy, start } = useImportPhoenix1();
  // An empty hint falls back to the fixed sentence just as a missing one does. Of the archive's
  // notes, only a bad one is shown here.
  return (
    <Card>
      <Txt kind="heading" role="heading">
        Nothing to score yet
      </Txt>
      <Txt color="textMuted">
        {report.import_hint || "No Phoenix 1 scores are available for your account."}
      </Txt>
      {!!report.can_import && (
        <Button
          label="Import my Phoenix 1 scores"
          busyLabel="Importing from PIUGAME…"
          busy={busy}
          onPress={start}
        />
      )}
      {busy && (
        <Txt kind="small" color="textMuted">
          This reads your full Phoenix 1 history from {EARLIER_SCORE_SITE} and can take a minute.
        </Txt>
      )}
      <Button
        variant="outline"
        label="Check my Phoenix 1 archive for scores"
        busyLabel="Checking…"
        busy={archive.busy}
        onPress={archive.refresh}
      />
      {archive.note?.tone === "bad" && <NoteLine note={archive.note} busy={archive.busy} />}
    </Card>
  );
}
