/*
 * Holds the state of the rating board: the metric, the page and the player whose charts are open.
 * Metric and page make up the query, whose answer feeds the list, the viewer's card and the pager,
 * and their controls write back to that state. A row's figure sets the target for the sheet beside
 * the list, and closing the sheet clears it.
 */
import { useState } from "react";
import type { PumbilityBoardRow, PumbilityMetric } from "@/api/records/boards";
import { t } from "@/i18n/texts";
import { pumbilityMetrics } from "@/kit/playerSheet/metrics";
import {
  type PlayerSheetTarget,
  PumbilityPlayerSheet,
} from "@/kit/playerSheet/PumbilityPlayerSheet";
import { readWhole } from "@/lib/numbers";
import { useAuth } from "@/shell/session";
import { Segments } from "@/ui/Segments";
import { usePageQuery } from "@/ui/usePageQuery";
import { BoardList } from "../BoardList";
import { PumbilityRow } from "./PumbilityRow";
import { pumbilityBoardQuery } from "./queries";
import { ViewerCard } from "./ViewerCard";

/**
 * A player without an id is told apart by name, which gives keys such as "1 GHOST" and "2 theo".
 */
const keyOf = ({ rank, user_id, username }: PumbilityBoardRow) => `${rank} ${user_id || username}`;

/** The official ranking of the world's players, a hundred to a page. */
export function PumbilityTab() {
  const { user } = useAuth();
  const [metric, setMetric] = useState<PumbilityMetric>("overall");
  const [page, setPage] = useState(1);
  const [target, setTarget] = useState<PlayerSheetTarget>();
  const board = usePageQuery(pumbilityBoardQuery(metric, page));
  // The lower bound keeps the correction below from setting page 0. With 8 pages left, page 10
  // becomes 8 within the same render pass, before the children are drawn.
  const pageCount = Math.max(1, readWhole(board.data?.total_pages));
  // A later ranking may be shorter.
  if (board.data && page > pageCount) setPage(pageCount);
  // Both changes fall into one update, so the new metric is never requested at the old page. A
  // press on the segment already chosen goes to `onAgain`, which resets just the page.
  const choose = (value: PumbilityMetric) => {
    setMetric(value);
    setPage(1);
  };

  return (
    <>
      <BoardList
        query={board}
        entries={board.data?.rows ?? undefined}
        keyOf={keyOf}
        renderEntry={(row) => (
          <PumbilityRow row={row} metric={metric} viewerUserId={user?.id} onOpenSheet={setTarget} />
        )}
        head={
          <>
            <Segments
              look="accent"
              options={pumbilityMetrics}
              value={metric}
              onChange={choose}
              onAgain={() => setPage(1)}
            />
            {board.data && <ViewerCard board={board.data} metric={metric} />}
          </>
        }
        pager={{
          page,
          pageCount,
          busy: board.isFetching,
          onTurn: setPage,
        }}
        errorText="Failed to load leaderboard"
        emptyText={t("leaderboards.noPlayersRanked")}
      />
      <PumbilityPlayerSheet target={target} onClose={() => setTarget(undefined)} />
    </>
  );
}
