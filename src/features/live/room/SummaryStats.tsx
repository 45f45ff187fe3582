/*
 * Lays out the totals of a session as six tiles, three to a row. The figures arrive ready in the
 * summary and are merely formatted here; nothing is recalculated from plays.
 */
import type { LiveSessionSummary } from "@/api/records/social";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { Txt } from "@/ui/Txt";

/** As the service rounded it. */
const percent = (value: number | null | undefined) =>
  typeof value === "number" ? `${value}%` : "—";

/** The session in figures. */
export function SummaryStats({ summary }: { summary: LiveSessionSummary }) {
  // The rates are printed as they come, with no scaling: 87.5 reads "87.5%". A rate of 0 reads
  // "0%", while a missing one becomes a dash, so the two can be told apart.
  const { songCount, clearCount, clearRate, perfectRate, judgmentTotals } = summary;
  // Used twice, as the song count and as the total behind the clears: 18 clears in 20 songs read
  // "18/20".
  const songs = fmtNum(songCount);
  return (
    <Card
      eyebrow="SESSION STATS"
      right={
        <Txt kind="caption" color="textDim" numberOfLines={1} style={{ flexShrink: 1 }}>
          {summary.sessionMachineName}
        </Txt>
      }
    >
      <StatGrid>
        <StatTile perRow={3} label="SONGS" value={songs} />
        <StatTile
          perRow={3}
          label="CLEARS"
          value={`${fmtNum(clearCount)}/${songs}`}
          sub={percent(clearRate)}
        />
        <StatTile
          perRow={3}
          label="PERFECT %"
          value={percent(perfectRate)}
          sub={`${fmtNum(judgmentTotals?.perfect)} pf`}
        />
        <StatTile perRow={3} label="AVG LEVEL" value={fmtNum(summary.averageLevel, 1)} />
        <StatTile perRow={3} label="AVG SCORE" value={fmtNum(summary.averageScore)} />
        <StatTile
          perRow={3}
          label="STEPS"
          value={fmtNum(summary.totalSteps)}
          sub={`${fmtNum(summary.estimatedKcal)} kcal`}
        />
      </StatGrid>
    </Card>
  );
}
