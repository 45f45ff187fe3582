/*
 * Shows a card that holds either the player's progress figures or a prompt explaining why there
 * are none. The figures come from the songs passed in, while the sync status query decides how far
 * they can be relied on and what the footer offers. The toggle for remaining charts belongs to the
 * parent and is only passed through.
 */
import { useMemo } from "react";
import type { LibrarySong } from "@/kit/chart/songLibrary";
import { syncStatusQuery } from "@/kit/scoreSite/syncStatus";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { useLoadError } from "@/ui/QueryView";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import type { ModeFilter } from "../library";
import { ProgressFigures } from "./ProgressFigures";
import { ProgressFooter } from "./ProgressFooter";
import { ProgressPlaceholder } from "./ProgressPlaceholder";
import { ProgressPrompt } from "./ProgressPrompt";
import { phoenix2Progress, scopes } from "./phoenix2Progress";

type SummaryProps = {
  songs: readonly LibrarySong[];
  focusMode: ModeFilter;
  remainingOnly: boolean;
  onToggleRemaining: () => void;
};

/**
 * Signing in and syncing scores both lead to the account page.
 */
const toAccount = () => openPath(links.account());

/** How far the player has come through the arcade's Phoenix 2 charts, worked out from the song library. */
export function Phoenix2ProgressSummary(props: SummaryProps) {
  const { songs, focusMode, remainingOnly, onToggleRemaining } = props;
  const { user } = useAuth();
  // "always" refetches on each mount even if the cached status still counts as fresh, so a sync
  // made on another page shows up on return.
  const status = usePageQuery({ ...syncStatusQuery(user?.id), refetchOnMount: "always" });
  // Trying again may take half a minute.
  const hasFailed = !!useLoadError(status) && !status.isFetching;
  // The memo holds only while the songs array keeps its identity; a parent that builds a new array
  // on each render would recompute every figure.
  const progress = useMemo(() => phoenix2Progress(songs, focusMode), [songs, focusMode]);
  const { focused, hasScores, isComplete } = progress;
  // The flag may arrive as true or 1; a status that hasn't loaded counts as not imported.
  const isImported = [true, 1].includes(status.data?.best_scores_imported ?? false);
  // Scores in the library are enough to show figures, even if the status failed. hasScores covers
  // all arcade charts rather than the focused ones, so changing the mode doesn't swap the figures
  // for a prompt.
  const hasData = !!user && (isImported || hasScores);
  const retry = () => void status.refetch();

  // The order of the branches matters. Available figures win over an error, and a signed-out
  // viewer is asked to sign in before the status is looked at. During a retry hasFailed is false
  // and the query has not succeeded, so the placeholder appears. The sync prompt is left for a
  // status that loaded and reports no import.
  return (
    <Card
      eyebrow="PHOENIX 2 PROGRESS"
      description={scopes[focusMode]}
      right={
        hasData && (
          <Txt
            kind="title"
            tabular
            color={isComplete ? "success" : "accent"}
            {...described(`${focused.percent}% passed`)}
          >
            {`${focused.percent}%`}
          </Txt>
        )
      }
    >
      {hasData ? (
        <>
          <ProgressFigures progress={progress} focusMode={focusMode} />
          <ProgressFooter
            progress={progress}
            status={status}
            hasFailed={hasFailed}
            isImported={isImported}
            remainingOnly={remainingOnly}
            onToggleRemaining={onToggleRemaining}
            onRetry={retry}
            onSync={toAccount}
          />
        </>
      ) : !user ? (
        <ProgressPrompt
          text={`Sign in to track clears, grades and mode coverage across ${focused.total} charts.`}
          action="Sign in"
          label="Sign in to track Phoenix 2 progress"
          onward
          onPress={toAccount}
        />
      ) : hasFailed ? (
        <ProgressPrompt
          text="Score sync status could not be checked. Your song catalog is still available."
          action="Retry"
          label="Retry Phoenix 2 score sync status"
          onPress={retry}
        />
      ) : !status.isSuccess ? (
        <ProgressPlaceholder />
      ) : (
        <ProgressPrompt
          text={`Sync PIUGame scores to turn this ${focused.total}-chart catalog into live progress.`}
          action="Sync scores"
          label="Open account to sync PIUGame scores"
          onward
          onPress={toAccount}
        />
      )}
    </Card>
  );
}
