/*
 * Draws one all-time ranking as a card with a heading, a hint and up to ten players. The `ranking`
 * describes how to present the figures and `rows` holds the figures, so the same card serves
 * different rankings. Missing or empty rows give a short notice in place of the list.
 */
import type { WeeklyChallengeLeaderRow } from "@/api/records/weeklyChallenges";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { Rank } from "./Rank";
import { type Ranking, ranked } from "./rankings";

type RankingCardProps = {
  /**
   * `unit` is joined to the formatted value with no space between, so it must bring its own if one
   * is wanted. `sub` is an optional function that makes a second line from the whole row.
   */
  ranking: Ranking;
  rows?: readonly WeeklyChallengeLeaderRow[] | null;
};

/** The first ten players in one of the all-time rankings. */
export function RankingCard({
  ranking: { icon, title, hint, unit = "", sub },
  rows,
}: RankingCardProps) {
  return (
    <Card>
      <Row gap="s" align="baseline" justify="space-between" wrap>
        <Txt kind="heading" role="heading">{`${icon}  ${title}`}</Txt>
        <Txt kind="caption" color="textDim">
          {hint}
        </Txt>
      </Row>
      {rows?.length ? (
        <Column>
          {ranked(rows, 10).map(({ rank, row }) => (
            <QuietBoundary key={rank}>
              <PersonRow
                // Without the id: profiles open by name here.
                person={{ username: row.username, avatar: row.avatar }}
                name={row.username ?? ""}
                size={26}
                gap="s"
                left={<Rank rank={rank} />}
                right={<Figures value={fmtNum(row.value) + unit} sub={sub?.(row)} />}
              />
            </QuietBoundary>
          ))}
        </Column>
      ) : (
        <Txt kind="small" color="textMuted" align="center">
          No data yet
        </Txt>
      )}
    </Card>
  );
}

/**
 * Without a `sub` the value stands alone, and no empty line is kept for it.
 */
const Figures = ({ value, sub }: { value: string; sub?: string }) => (
  <Column align="flex-end">
    <Txt kind="label" weight="800" tabular>
      {value}
    </Txt>
    {sub && (
      <Txt kind="caption" color="textMuted" tabular>
        {sub}
      </Txt>
    )}
  </Column>
);
