/*
 * Draws one player's weekly recap from top to bottom: awards, four tiles of figures, the highest
 * rated play, the standings for singles and doubles, and the bracket comparison. The tiles are
 * there in any case, while the other parts depend on their own field of the payload. The overall
 * standing has no pill and goes under the average rank instead.
 */
import type { WcPersonalPayload, WcStanding } from "@/api/records/social";
import { fmtNum } from "@/lib/figures";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { AwardTag } from "./AwardTag";
import { BracketBox } from "./BracketBox";
import { HighestRatedPlay } from "./HighestRatedPlay";
import { MarkerCard } from "./MarkerCard";

/**
 * Rank 3 of 120 gives "#3 of 120". A missing number leaves its place blank, so the text never says
 * "null" or "undefined".
 */
const standingText = ({ rank, total }: WcStanding) => `#${rank ?? ""} of ${total ?? ""}`;

/** One player's week of the weekly challenge. */
export function WcPersonalCard({ summary }: { summary: WcPersonalPayload }) {
  // `averageRank` is shown only if it is a number above 0, rounded to a whole place: 12.6 becomes
  // "#13". Null, 0 or a number sent as text shows a dash.
  const { averageRank, podiums, highestRatedPlay, bracketComparison } = summary;
  // The empty object keeps the destructuring from throwing when there are no rankings; all three
  // standings are then undefined and their parts are left out.
  const { overall, singles, doubles } = summary.rankings ?? {};
  // Formatted once for two tiles: as the whole that the SSS count is part of, and as the part of
  // all charts.
  const clears = fmtNum(summary.totalClears);
  return (
    <MarkerCard eyebrow="WEEKLY CHALLENGE RECAP" note={summary.weekLabel}>
      {!!podiums?.length && (
        <Row gap="s" wrap>
          {podiums.map((award, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing says that the awards differ
            <AwardTag key={place} award={award} />
          ))}
        </Row>
      )}
      <StatGrid>
        <StatTile label="AVG SCORE" value={fmtNum(summary.averageScore)} />
        <StatTile label="SSS / SSS+" value={fmtNum(summary.sssCount)} sub={`of ${clears} clears`} />
        <StatTile label="CHARTS CLEARED" value={`${clears}/${fmtNum(summary.chartCount)}`} />
        <StatTile
          label="AVG RANK"
          value={
            typeof averageRank === "number" && averageRank > 0 ? `#${Math.round(averageRank)}` : "—"
          }
          sub={overall ? standingText(overall) : undefined}
        />
      </StatGrid>
      {highestRatedPlay && <HighestRatedPlay play={highestRatedPlay} />}
      {(singles || doubles) && (
        <Row gap="s" wrap>
          {singles && <Pill color="#fda4af">{`Singles ${standingText(singles)}`}</Pill>}
          {doubles && <Pill color="green">{`Doubles ${standingText(doubles)}`}</Pill>}
        </Row>
      )}
      {bracketComparison && <BracketBox bracket={bracketComparison} />}
    </MarkerCard>
  );
}
