/*
 * Words the state of the score sync and offers at most one action for it. state and action test
 * the conditions in the same order, failure before partial data, so the text and the button agree.
 * Retrying, syncing and toggling are left to the callbacks.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { PiugameSyncStatus } from "@/api/records/plays";
import { plural } from "@/lib/labels";
import { rowWords } from "@/ui/ItemRow";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { ProgressAction, type ProgressActionProps } from "./ProgressAction";
import { formatSyncAge, type Phoenix2Progress } from "./phoenix2Progress";

/** Where large letters leave less than this, the action goes below. */
const words = { ...rowWords, flexBasis: 130 };

type ProgressFooterProps = {
  progress: Phoenix2Progress;
  /**
   * Only these two fields of the query are read; failure comes in as hasFailed, since the parent
   * doesn't count a retry under way as failed.
   */
  status: Pick<UseQueryResult<PiugameSyncStatus>, "data" | "isSuccess">;
  hasFailed: boolean;
  isImported: boolean;
  remainingOnly: boolean;
  onToggleRemaining: () => void;
  onRetry: () => void;
  onSync: () => void;
};

/** How fresh the figures are, and the one thing to do about them. */
export function ProgressFooter(props: ProgressFooterProps) {
  const { progress, status, hasFailed, isImported, remainingOnly, onToggleRemaining } = props;
  const { notCounted, focused } = progress;
  const now = useNow();
  // Needs a loaded status, as isImported is also false while it is still loading.
  const isPartial = status.isSuccess && !isImported;

  // A failed query hasn't succeeded either, so failure must be tested first or it would read as
  // still checking.
  const state = () => {
    if (hasFailed) return "Score sync status unavailable";
    if (!status.isSuccess) return "Checking score sync status";
    if (isPartial) return "Partial score data. Sync PIUGame for complete coverage.";
    return formatSyncAge(status.data?.last_best_scores_sync, now);
  };
  // While the status is being checked, neither of the first two cases applies and the chart toggle
  // is already offered.
  const action = (): ProgressActionProps | undefined => {
    if (hasFailed) {
      return {
        text: "Retry",
        label: "Retry Phoenix 2 score sync status",
        onPress: props.onRetry,
      };
    }
    if (isPartial) {
      return {
        text: "Sync scores",
        label: "Sync PIUGame scores for complete Phoenix 2 coverage",
        onPress: props.onSync,
      };
    }
    // Comes before the check for nothing remaining: once the last chart is passed, "Show all" must
    // stay as the way out of the remaining view.
    if (remainingOnly) {
      return { text: "Show all", label: "Show all Phoenix 2 charts", onPress: onToggleRemaining };
    }
    if (!focused.remaining) return undefined;
    return {
      text: "Show remaining",
      label: `Show ${plural(focused.remaining, "Phoenix 2 arcade chart")} not yet passed`,
      onPress: onToggleRemaining,
    };
  };

  const offered = action();
  return (
    <Row wrap gap="s" justify="space-between">
      <Txt kind="caption" color="textDim" style={words}>
        {state()}
        {notCounted > 0 && ` · ${plural(notCounted, "Steam Link-only chart")} not counted`}
      </Txt>
      {offered && <ProgressAction {...offered} />}
    </Row>
  );
}
