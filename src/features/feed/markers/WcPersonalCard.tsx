import type { WcPersonalPayload, WcStanding } from "@/api/records/social";
import { asRecord, recordsIn } from "@/lib/records";
import { Row } from "@/ui/Row";
import { Pill } from "../cards/Pill";
import { fmtNum } from "../item/feedItem";
import { AwardTag } from "./AwardTag";
import { BracketBox } from "./BracketBox";
import { HighestRatedPlay } from "./HighestRatedPlay";
import { MarkerCard } from "./MarkerCard";
import { asText } from "./markers";
import { StatTile, StatTiles } from "./StatTile";

const placeIn = ({ rank, total }: WcStanding) => `#${asText(rank)} of ${asText(total)}`;

/** How a week of the weekly challenge went for one player. */
export function WcPersonalCard({ summary }: { summary: WcPersonalPayload }) {
  const { averageRank } = summary;
  const awards = recordsIn(summary.podiums);
  const rankings = asRecord(summary.rankings);
  const overall = asRecord(rankings?.overall);
  const singles = asRecord(rankings?.singles);
  const doubles = asRecord(rankings?.doubles);
  const clears = fmtNum(summary.totalClears);
  const best = asRecord(summary.highestRatedPlay);
  const bracket = asRecord(summary.bracketComparison);
  return (
    <MarkerCard eyebrow="WEEKLY CHALLENGE RECAP" note={asText(summary.weekLabel)}>
      {awards.length > 0 && (
        <Row gap="s" wrap>
          {awards.map((award, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing says that the awards differ
            <AwardTag key={place} award={award} />
          ))}
        </Row>
      )}
      <StatTiles>
        <StatTile label="AVG SCORE" value={fmtNum(summary.averageScore)} />
        <StatTile label="SSS / SSS+" value={fmtNum(summary.sssCount)} sub={`of ${clears} clears`} />
        <StatTile label="CHARTS CLEARED" value={`${clears}/${fmtNum(summary.chartCount)}`} />
        <StatTile
          label="AVG RANK"
          value={
            typeof averageRank === "number" && averageRank > 0 ? `#${Math.round(averageRank)}` : "—"
          }
          sub={overall ? placeIn(overall) : undefined}
        />
      </StatTiles>
      {best && <HighestRatedPlay play={best} />}
      {(singles || doubles) && (
        <Row gap="s" wrap>
          {singles && <Pill color="#fda4af">{`Singles ${placeIn(singles)}`}</Pill>}
          {doubles && <Pill color="#6ee7b7">{`Doubles ${placeIn(doubles)}`}</Pill>}
        </Row>
      )}
      {bracket && <BracketBox bracket={bracket} />}
    </MarkerCard>
  );
}
