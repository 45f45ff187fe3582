/*
 * Stacks the refresh block, the total and a card for each mode present, and ends with a caveat on
 * what the figures mean. The jacket map is asked for once here and passed down, so both cards
 * share it.
 */
import type { HypotheticalTitlesReport } from "@/api/records/tools";
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { ModeCard } from "./ModeCard";
import { RefreshBlock } from "./RefreshBlock";
import { TotalCard } from "./TotalCard";
import type { Phoenix1Refresh } from "./useRefreshPhoenix1";

type ResultsViewProps = { report: HypotheticalTitlesReport; archive: Phoenix1Refresh };

export function ResultsView({ report, archive }: ResultsViewProps) {
  // Only the data is taken, so a pending or failed load gets no message here. The cards accept an
  // undefined map.
  const { data: jackets } = usePageQuery(jacketMapQuery);
  // Either mode may be absent, and its card is then left out.
  const { single, double } = report;
  return (
    <>
      <RefreshBlock {...archive} />
      <TotalCard report={report} />
      {single && <ModeCard label="SINGLES" result={single} jackets={jackets} />}
      {double && <ModeCard label="DOUBLES" result={double} jackets={jackets} />}
      <Txt kind="small" color="textMuted" style={{ fontStyle: "italic" }}>
        Hypothetical: charts are scored at the level they carried in Phoenix 1, and chart levels
        were rebalanced between versions. This is what your Phoenix 1 play was worth, not a
        prediction of where you will land in Phoenix 2.
      </Txt>
    </>
  );
}
