/*
 * Shows a card for each pool, with its standings above its matches. The matches are grouped first,
 * and each group then feeds both the table and the list, so results from one pool don't count in
 * another.
 */
import { buildPlayerMap } from "@/kit/tournament/matchFacts";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import type { FormatViewProps } from "../formatViewProps";
import { MatchList } from "../MatchList";
import { poolStandings, poolsOf } from "./pools";

/** Small round robins side by side, each with its own table. */
export function PoolsView({ matches, players, empty, ...open }: FormatViewProps) {
  // Without this, no matches would mean no pools, and the column would be blank.
  if (!matches.length) return empty;
  // Made from the whole roster and shared by the pools. poolStandings picks out those whose ids
  // occur in the pool's matches. The place shown is the position in that order, so two players
  // with equal records still read 1 and 2.
  const playerMap = buildPlayerMap(players);
  return (
    <Column gap="m">
      <InTurn first={2}>
        {poolsOf(matches).map((pool) => (
          <Card key={pool.name}>
            <Txt kind="heading" weight="900" color="accent" role="heading">
              {pool.name}
            </Txt>
            <Column gap="s">
              {poolStandings(pool.matches, playerMap).map(({ id, name, wins, losses }, index) => (
                <Row
                  key={id}
                  gap="s"
                  {...spoken(`${index + 1}. ${name || "?"}, won ${wins}, lost ${losses}`)}
                >
                  <Txt kind="label" color="textDim" tabular style={{ minWidth: 18 }}>
                    {index + 1}
                  </Txt>
                  <Txt kind="heading" numberOfLines={1} style={{ flex: 1 }}>
                    {name || "?"}
                  </Txt>
                  <Txt kind="label" weight="800" color="accent" tabular>
                    {wins}W
                  </Txt>
                  <Txt kind="label" weight="800" color="danger" tabular>
                    {losses}L
                  </Txt>
                </Row>
              ))}
            </Column>
            <MatchList matches={pool.matches} players={playerMap} {...open} />
          </Card>
        ))}
      </InTurn>
    </Column>
  );
}
