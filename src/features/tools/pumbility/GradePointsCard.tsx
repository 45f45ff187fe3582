/*
 * Lists what each grade is worth, in the record's order, or draws nothing when the record has no
 * grade points.
 */
import type { PumbilityExplanation } from "@/api/records/tools";
import { GradeChip } from "@/kit/grade/GradeChip";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { num } from "./num";
import { Figure, TableRow } from "./Table";

export function GradePointsCard({ record }: { record: PumbilityExplanation }) {
  if (!record.grade_points) return null;
  // These rows have no score of their own, so the chip gets the same 1,000,000 for each grade; the
  // points shown don't depend on it.
  return (
    <Card title="Grade points" description="What each grade is worth before the plate and weight.">
      <Column gap="s">
        {record.grade_points.map(({ grade, points }) => (
          <TableRow key={grade}>
            <Column fill align="flex-start">
              <GradeChip grade={grade} score={1_000_000} size="xs" />
            </Column>
            <Figure>{num(points, 1)}</Figure>
          </TableRow>
        ))}
      </Column>
    </Card>
  );
}
