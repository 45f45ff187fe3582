import type { Play } from "@/api/records/plays";
import type { PlayerProfile } from "@/api/records/profile";
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { usePageQuery } from "@/ui/usePageQuery";
import { ScoreRow, type ScoreRowProps } from "./ScoreRow";

type ScoreListProps<Score extends Play> = {
  scores: readonly Score[];
  player: PlayerProfile;
  /** What the list itself knows of a score. */
  detailsOf?: (score: Score, place: number) => Pick<ScoreRowProps, "rank" | "line">;
};

/** Scores of a player. Give each choice a `key` of its own: what fits on the screen is then drawn first. */
export function ScoreList<Score extends Play>({
  scores,
  player,
  detailsOf,
}: ScoreListProps<Score>) {
  const { data: jacketMap } = usePageQuery(jacketMapQuery);
  return (
    <Card padded={false}>
      <InTurn first={6}>
        {scores.map((score, place) => (
          <ScoreRow
            key={String(score.id ?? place)}
            score={score}
            player={player}
            jacketMap={jacketMap}
            {...detailsOf?.(score, place)}
          />
        ))}
      </InTurn>
    </Card>
  );
}
