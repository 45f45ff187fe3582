/*
 * Shows the leaderboard of the picked chart, or an invitation to play while it has no standings.
 * The rows keep the order in which they arrive, and the rank shown is the one in the data, not the
 * place in the list. Each row has its own QuietBoundary, so that a standing that fails to draw is
 * contained there.
 */
import type { ChallengeStanding, SongOfWeekPick } from "@/api/records/songOfWeek";
import { chartLabel } from "@/kit/chart/modes";
import { GradeChip } from "@/kit/grade/GradeChip";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

/** The players' bests of the week on the picked chart. */
export function Challenge({ pick }: { pick: SongOfWeekPick }) {
  const { mode, level, challenge_standings: standings = [] } = pick;
  // A standing without a user id takes its place in the list as its key.
  return (
    <Card
      eyebrow="THIS WEEK’S CHALLENGE"
      description={`Best Tavoro-synced score on ${chartLabel(mode, level)} before the week ends.`}
    >
      {standings.length ? (
        <Column gap="s">
          {standings.map((standing, place) => (
            <QuietBoundary key={String(standing.user_id ?? place)}>
              <Standing standing={standing} />
            </QuietBoundary>
          ))}
        </Column>
      ) : (
        <Txt kind="label">No plays yet — first score takes the lead.</Txt>
      )}
    </Card>
  );
}

function Standing({ standing }: { standing: ChallengeStanding }) {
  const { rank, user_id, username, avatar, attempts, best_score: best, grade } = standing;
  // Ranks 1 to 3 get the accent colour; a missing rank is dim, as the test needs a rank first. The
  // id is turned into text only when there is one, or a missing id would become the word
  // "undefined".
  return (
    <PersonRow
      person={{ id: user_id ? String(user_id) : undefined, username, avatar }}
      size={32}
      fallback="disc"
      gap="s"
      left={
        <Txt kind="label" weight="800" color={rank && rank <= 3 ? "accent" : "textDim"} tabular>
          #{rank}
        </Txt>
      }
      right={
        <Row gap="s">
          <Txt kind="small" color="textMuted" tabular>
            {attempts}×
          </Txt>
          <Txt kind="label" weight="700" tabular>
            {fmtNum(best)}
          </Txt>
          {!!grade && <GradeChip grade={grade} score={best} />}
        </Row>
      }
    />
  );
}
