/*
 * Shows a linked PIUGame account: when each kind of score was last synced, which player is
 * tracked, and the actions to import or unlink. One status query feeds both the dates and the
 * progress of a best-scores import. While that import runs, its progress takes the place of the
 * import buttons, so no other import can be started from here. Results of the actions appear
 * through the shared last result.
 */
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { Pill } from "@/ui/Pill";
import { ProgressBar } from "@/ui/ProgressBar";
import { LoadFailure, useLoadError } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { timeOrNever } from "../timeOrNever";
import { GameIds } from "./GameIds";
import { importProgress } from "./imports";
import { LastResult } from "./LastResult";
import {
  useBestScoresImport,
  useImportPumbility,
  useRecentPlaysImport,
  useUnlink,
} from "./queries";

/**
 * Spells out the three field names, such as last_pumbility_sync, so dateOf accepts no other field
 * of the status.
 */
type LastSyncField = `last_${"best_scores" | "recently_played" | "pumbility"}_sync`;

export function LinkedAccount({ userId }: { userId: string }) {
  const { query, isRunning, start } = useBestScoresImport(userId);
  const { data: status } = query;
  const error = useLoadError(query);
  // Three dots mean that the status is not there yet, which differs from a sync that never took
  // place.
  const dateOf = (sync: LastSyncField) => (status ? timeOrNever(status[sync]) : "…");
  const recent = useRecentPlaysImport(userId);
  const pumbility = useImportPumbility();
  const unlink = useUnlink();
  // The dates disappear only when loading failed and no status is held. An older status stays
  // visible beside the failure. Progress also needs a status, so without one the import buttons
  // are shown even if an import is running.
  return (
    <>
      <Column gap="s">
        <Row justify="space-between" {...spoken("Linked: yes")}>
          <Txt kind="small" color="textMuted">
            Linked
          </Txt>
          <Pill color="success">✓ YES</Pill>
        </Row>
        {(status || !error) && (
          <>
            <LastSync kind="best-scores" date={dateOf("last_best_scores_sync")} />
            <LastSync kind="recently-played" date={dateOf("last_recently_played_sync")} />
            <LastSync kind="Pumbility" date={dateOf("last_pumbility_sync")} />
          </>
        )}
        <LoadFailure query={query} text="Could not load when your scores were last synced." />
      </Column>
      <GameIds />
      {/* The game ids come later, above all that can be pressed. */}
      <Settled gap="m">
        {status && isRunning ? (
          <Progress {...importProgress(status)} />
        ) : (
          <Imports bests={start} recent={recent} pumbility={pumbility} />
        )}
        <LastResult />
        <Button
          label="Titles, avatar & rival on PIUGAME"
          variant="quiet"
          role="link"
          onPress={() => openPath(links.piugameAccount())}
        />
        <Button
          label="Unlink PIUGame account"
          variant="dangerText"
          busy={unlink.isPending}
          onPress={() =>
            confirmAction(
              "Unlink PIUGame account?",
              "Your stored credentials AND every imported score (Pumbility, best scores, recently played) will be deleted. You can re-link any time.",
              () => unlink.write(),
              { confirmLabel: "Unlink", destructive: true },
            )
          }
        />
      </Settled>
    </>
  );
}

/**
 * Label and date are joined into one spoken text, as they are two separate texts on screen.
 */
function LastSync({ kind, date }: { kind: string; date: string }) {
  const label = `Last ${kind} sync`;
  return (
    <Row
      wrap
      justify="space-between"
      style={{ columnGap: space.m }}
      {...spoken(`${label}: ${date}`)}
    >
      <Txt kind="small" color="textMuted">
        {label}
      </Txt>
      <Txt kind="small" weight="700" tabular>
        {date}
      </Txt>
    </Row>
  );
}

/**
 * Takes its props from what importProgress returns, so the two cannot drift apart. The label
 * serves both as the visible text and as the name of the bar.
 */
const Progress = ({ done, total, label }: ReturnType<typeof importProgress>) => (
  <Column gap="s">
    <Txt kind="small" weight="700" tabular>
      {label}
    </Txt>
    <ProgressBar value={done} max={total} label={label} />
  </Column>
);

/**
 * The little that the buttons need of a write, which lets the three different hooks be passed in
 * alike.
 */
type Import = { write: () => void; isPending: boolean };

/**
 * Only the full best-scores sync asks first, because it can take minutes; the other two start at
 * once. Each button shows the pending state of its own import, so one being busy does not mark the
 * others.
 */
function Imports({ bests, recent, pumbility }: Record<"bests" | "recent" | "pumbility", Import>) {
  const importBests = () =>
    confirmAction(
      "Run full best-scores sync?",
      "This walks through every page on PIUGame and can take several minutes. You usually only need to do it once.",
      () => bests.write(),
      { confirmLabel: "Run sync" },
    );
  return (
    <Column gap="s">
      <Button label="Sync best scores (full)" busy={bests.isPending} onPress={importBests} />
      <Row gap="s">
        <Button
          fill
          label="Recently played"
          variant="secondary"
          busy={recent.isPending}
          onPress={() => recent.write()}
        />
        <Button
          fill
          label="Pumbility"
          variant="secondary"
          busy={pumbility.isPending}
          onPress={() => pumbility.write()}
        />
      </Row>
    </Column>
  );
}
