/*
 * Offers the backfill, shows how far it has come while it runs, and tells how it ended. All of
 * that is read from a store outside the component, so a run started on an earlier visit appears
 * here again, with its progress.
 */
import { useFocusEffect } from "expo-router";
import { t } from "@/i18n/texts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Outcome } from "@/ui/Outcome";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { forgetResult, progressText, resultText, startBackfill, useBackfill } from "./backfill";

/** Whoever leaves the page has seen the result. One that arrives later waits for the next visit. */
const showResult = () => forgetResult;

/** Looks for the heart rate of past plays, once the player asks for it. */
export function BackfillCard() {
  const { user } = useAuth();
  const { running, progress, result } = useBackfill();
  // Until the first progress report this says that the history is being read, and the bar stands
  // at 0 of 1.
  const status = progressText(progress);
  // On focus showResult does nothing but hand back forgetResult, which then runs as the cleanup on
  // leaving. It has to be the same function at each render: a new one would run the cleanup again
  // and wipe a result as soon as it was drawn.
  useFocusEffect(showResult);
  return (
    <Card title={t("cardio.backfill")}>
      <Txt kind="small" color="textMuted">
        Scan your watch history and attach heart rate to past plays where it exists. One-time — run
        it once after wearing your watch for a while.
      </Txt>
      {running ? (
        <Column gap="s">
          <ProgressBar
            value={progress?.daysDone ?? 0}
            max={progress?.totalDays ?? 1}
            label={t("cardio.backfill")}
            valueText={status}
          />
          <Txt kind="small" color="textMuted" tabular>
            {status}
          </Txt>
        </Column>
      ) : (
        <Button
          label="♥ Backfill history"
          variant="secondary"
          onPress={() => void startBackfill(String(user?.id))}
        />
      )}
      {result && (
        <Outcome spoken={resultText(result)} isError={result.state !== "done"}>
          <Txt kind="small" color={result.state === "done" ? "text" : "danger"}>
            {resultText(result)}
          </Txt>
        </Outcome>
      )}
    </Card>
  );
}
