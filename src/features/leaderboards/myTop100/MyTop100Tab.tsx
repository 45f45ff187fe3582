import { useState } from "react";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { BoardList } from "../BoardList";
import { myTop100Query } from "../queries";
import { PlacementRow } from "./PlacementRow";

/** The charts on whose public boards the viewer has a place. */
export function MyTop100Tab() {
  const [page, setPage] = useState(1);
  const placements = usePageQuery(myTop100Query(page));
  const { data, isFetching } = placements;
  // A place that others have won may take the last page with it.
  if (data && page > data.pageCount) setPage(data.pageCount);
  return (
    <BoardList
      query={placements}
      entries={data?.rows}
      keyOf={({ id }) => String(id)}
      renderEntry={(placement) => <PlacementRow placement={placement} />}
      head={
        <Txt kind="small" color="textDim">
          Every chart where you land in the global OVER Top 100 — ranked by your placement.
        </Txt>
      }
      pager={data && { page, pageCount: data.pageCount, busy: isFetching, onTurn: setPage }}
      errorText="Failed to load your top scores"
      emptyText="You don't have any tracked Top-100 placements yet."
    />
  );
}
