/*
 * Tables the score range and the points of each grade, or draws nothing when the record has no
 * buckets. The rows follow the record, but the description and the footnote are fixed text, so
 * changed bands need both rewritten by hand.
 */
import type { PumbilityExplanation } from "@/api/records/tools";
import { GradeChip } from "@/kit/grade/GradeChip";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { num, scoreRange } from "./num";
import { Figure, Footnote, TableHead, TableRow } from "./Table";

export function GradeBucketCard({ record }: { record: PumbilityExplanation }) {
  if (!record.grade_buckets) return null;
  // The scores flag, not a points value of 0, decides on the muted dash, and such a grade still
  // keeps its row and range. The chip is given the lowest score of the bucket.
  return (
    <Card
      title="Grade buckets"
      description="The score each grade needs. Phoenix 2 moved A+, AA and AA+."
    >
      <Column gap="s">
        <TableHead labels={["Grade", "Score range", "Points"]} />
        {record.grade_buckets.map(({ grade, min_score, max_score, scores, points }) => (
          <TableRow key={grade}>
            <Column fill align="flex-start">
              <GradeChip grade={grade} score={min_score} size="xs" />
            </Column>
            <Txt kind="small" color="textMuted" align="right" tabular>
              {scoreRange(min_score, max_score)}
            </Txt>
            <Figure color={scores ? "text" : "textMuted"}>{scores ? num(points, 1) : "—"}</Figure>
          </TableRow>
        ))}
      </Column>
      <Footnote>
        A+ 900,000–920,000, AA 920,000–940,000 and AA+ 940,000–950,000 are Phoenix 2 values. Under
        Phoenix 1 those bands began at 825,000, 900,000 and 925,000. Everything AAA and above, and A
        and below, is unchanged.
      </Footnote>
    </Card>
  );
}
