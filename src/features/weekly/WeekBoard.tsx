/*
 * Lays out a loaded week from top to bottom: header, the viewer's card, awards, leaderboard and
 * chart pool. Board and view come from the screen, and nothing is kept here; a changed filter or a
 * pressed chart goes back up through onChange and onChart. Awards and levels are first narrowed to
 * the division in view.
 */
import type { Id } from "@/api/address";
import type { WeeklyChallengeBoard } from "@/api/records/weeklyChallenges";
import { useAuth } from "@/shell/session";
import { Column } from "@/ui/Row";
import { Pool } from "./pool/Pool";
import { Awards } from "./standings/Awards";
import { Leaderboard } from "./standings/Leaderboard";
import { ViewerCard } from "./ViewerCard";
import { WeekHeader } from "./WeekHeader";
import { awardCategories, isFiltered, levelGroups, type WeekView } from "./week";

type WeekBoardProps = {
  board: WeeklyChallengeBoard;
  view: WeekView;
  /** The board is still that of the last filter. */
  isChanging: boolean;
  onChange: (part: Partial<WeekView>) => void;
  onChart: (id: Id) => void;
};

export function WeekBoard({ board, view, isChanging, onChange, onChart }: WeekBoardProps) {
  const { user } = useAuth();
  const { week, viewerSummary } = board;
  const standings = board.leaderboard ?? [];
  const { division } = view;
  const awards = awardCategories(board.awards, division);
  const levels = levelGroups(board.groupedByLevel, division);
  // Co-op charts are counted from the level groups, so groups of 3 and 2 charts give 5, while the
  // main division takes the week's own count, or 0 without a week.
  const chartCount =
    division === "coop" ? levels.flatMap(({ charts }) => charts).length : (week?.chart_count ?? 0);
  // An empty leaderboard stays while a filter is set, since its filters are the way back to a
  // fuller one.
  return (
    <>
      {week && (
        <WeekHeader
          week={week}
          division={division}
          chartCount={chartCount}
          playerCount={board.participantCount ?? 0}
        />
      )}
      {!!viewerSummary?.totalClears && <ViewerCard summary={viewerSummary} />}
      {awards.length > 0 && <Awards categories={awards} />}
      {(standings.length > 0 || isFiltered(view)) && (
        <Leaderboard
          rows={standings}
          viewerId={user?.id}
          view={view}
          isChanging={isChanging}
          onChange={onChange}
        />
      )}
      <Column style={isChanging && { opacity: 0.5 }}>
        <Pool
          levels={levels}
          division={division}
          chartCount={chartCount}
          bests={viewerSummary?.bests}
          onChart={onChart}
        />
      </Column>
    </>
  );
}
