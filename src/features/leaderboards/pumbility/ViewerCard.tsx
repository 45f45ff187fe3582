/*
 * Shows the viewer's rank in a card, with a line of detail, the change in rank and a footnote on
 * where the rank comes from. The texts are composed by `viewerCard` from the page, the metric and
 * the current time, and this component lays them out.
 */
import type { PumbilityBoardPage, PumbilityMetric } from "@/api/records/boards";
import { t } from "@/i18n/texts";
import { RankDelta } from "@/kit/people/RankDelta";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { viewerCard } from "./board";

type ViewerCardProps = { board: PumbilityBoardPage; metric: PumbilityMetric };

/** Where the viewer stands, on whatever page of the board. */
export function ViewerCard({ board, metric }: ViewerCardProps) {
  const { user } = useAuth();
  const card = viewerCard(board, metric, useNow());
  if (!card) return null;
  // A card made from the official rank has no name and no change, so the name comes from the
  // session instead.
  return (
    <Card eyebrow={t("feed.yourRank")}>
      <Row gap="m" wrap>
        <Txt kind="display" color="accent" tabular>
          {card.rank}
        </Txt>
        <Column fill style={{ flexBasis: 120 }}>
          <Txt kind="label" numberOfLines={1}>
            {card.name || user?.username}
          </Txt>
          <Txt kind="small" color="textMuted" tabular>
            {card.line}
          </Txt>
        </Column>
        <RankDelta delta={card.rise} />
      </Row>
      <Txt kind="caption" color="textDim">
        {card.footnote}
      </Txt>
    </Card>
  );
}
