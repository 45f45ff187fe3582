/*
 * Lists the players of the timed-run board, with the viewer's own row marked. The query's data
 * goes to BoardList as it is and without a pager, so the whole board is one page. HopRow then
 * turns an entry into a place, a player, a line about the runs and the rating.
 */
import type { HopBoardRow } from "@/api/records/hopBoard";
import { t } from "@/i18n/texts";
import { BoardRow } from "@/kit/boards/BoardRow";
import { formatNumber } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";
import { useAuth } from "@/shell/session";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { BoardList } from "../BoardList";
import { hopBoardQuery } from "../queries";
import { runsLine } from "./runsLine";

/** The app's players by their best timed run. */
export function HopTab() {
  // Without a user no row is marked. The ids are compared strictly, so they must be of the same
  // type.
  const { user } = useAuth();
  // A row's key joins the user with the best session or, where that is missing, with the rank:
  // user 7 at rank 3 gives "7 3".
  const board = usePageQuery(hopBoardQuery);
  return (
    <BoardList
      query={board}
      entries={board.data}
      keyOf={({ user_id, best_session_id, rank }) => `${user_id} ${best_session_id || rank}`}
      renderEntry={(entry) => (
        <HopRow entry={entry} isViewer={!!user && entry.user_id === user.id} />
      )}
      head={
        <Txt kind="small" color="textDim">
          Best Vive de Devuv attempts — total rating earned in a 60-minute window.
        </Txt>
      }
      errorText="Failed to load HoP leaderboard"
      emptyText={t("leaderboards.noHopAttempts")}
    />
  );
}

type HopRowProps = { entry: HopBoardRow; isViewer: boolean };

function HopRow({ entry, isViewer }: HopRowProps) {
  // A missing user id is passed on as null; String alone would make the text "undefined" of it,
  // which looks like a real id.
  const { user_id, username, avatar, rank, best_total_rating_points } = entry;
  return (
    <BoardRow
      rank={readWhole(rank)}
      player={{ id: user_id ? String(user_id) : null, username, avatar }}
      isViewer={isViewer}
      line={runsLine(entry)}
      right={
        <Column align="flex-end">
          <Txt kind="label" weight="800" tabular color="accent">
            {formatNumber(best_total_rating_points, 0)}
          </Txt>
          <Txt kind="caption" color="textDim">
            RP
          </Txt>
        </Column>
      }
    />
  );
}
