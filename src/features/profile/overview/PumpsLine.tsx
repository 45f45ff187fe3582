import { fmtNum } from "@/lib/figures";
import { ageBy } from "@/lib/time/ages";
import { shortDate } from "@/lib/time/dates";
import { Age } from "@/ui/Age";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { countsQuery } from "../queries";

const lastPostAge = ageBy({ suffix: " ago", days: 30, later: shortDate });

export function PumpsLine({ userId }: { userId: string }) {
  const { data: counts } = usePageQuery(countsQuery(userId));
  if (!counts || !("total_pumps" in counts)) return null;
  return (
    <Txt kind="caption" color="textDim" align="center">
      {`Total pumps received: ${fmtNum(counts.total_pumps)}`}
      {!!counts.last_post_at && (
        <>
          {" · Last post "}
          <Age of={counts.last_post_at} by={lastPostAge} />
        </>
      )}
    </Txt>
  );
}
