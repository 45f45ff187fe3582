/*
 * Shows a closing line with the pumps a player has received and the age of their last post.
 */
import { fmtNum } from "@/lib/figures";
import { timeAgo } from "@/lib/time/ages";
import { Age } from "@/ui/Age";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { countsQuery } from "../queries";

export function PumpsLine({ userId }: { userId: string }) {
  const { data: counts } = usePageQuery(countsQuery(userId));
  // Nothing is shown while the counts load, or when the answer has no total. The check also
  // narrows the type for the lines below.
  if (!counts || !("total_pumps" in counts)) return null;
  return (
    <Txt kind="caption" color="textDim" align="center">
      {`Total pumps received: ${fmtNum(counts.total_pumps)}`}
      {!!counts.last_post_at && (
        <>
          {" · Last post "}
          <Age of={counts.last_post_at} by={timeAgo} />
        </>
      )}
    </Txt>
  );
}
