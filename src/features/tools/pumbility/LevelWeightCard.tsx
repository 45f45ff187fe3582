/*
 * Tables the weight of each level for both modes, or draws nothing when the record has no weights.
 * The footnote is fixed text and doesn't follow the record.
 */
import type { PumbilityExplanation } from "@/api/records/tools";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { num } from "./num";
import { Figure, Footnote, TableHead, TableRow } from "./Table";

export function LevelWeightCard({ record }: { record: PumbilityExplanation }) {
  if (!record.level_weights) return null;
  // By the footnote, a Single 20 weighs 0.94 and a level adds 0.02, so the row for 21 would hold
  // 0.96 for Single beside 0.94 for Double.
  return (
    <Card
      title="Level weights"
      description={`Multiplies the grade + plate subtotal. Levels below ${record.min_level ?? "—"} earn nothing.`}
    >
      <Column gap="s">
        <TableHead labels={["Level", "Single", "Double"]} />
        {record.level_weights.map(({ level, single, double }) => (
          <TableRow key={level}>
            <Txt kind="small" weight="800" tabular style={{ flex: 1 }}>
              {level ?? "—"}
            </Txt>
            <Figure>{num(single)}</Figure>
            <Figure>{num(double)}</Figure>
          </TableRow>
        ))}
      </Column>
      <Footnote>
        Singles read one level higher than Doubles — a Single 20 carries the same 0.94 weight as a
        Double 21. Weights step by 0.02 per level to 24, then by 0.04.
      </Footnote>
    </Card>
  );
}
