/*
 * Tables what each plate adds in either mode, or draws nothing when the record has no bonuses. The
 * marking of a difference is worked out for each row, while the footnote that names the differing
 * plate is fixed text.
 */
import type { PumbilityExplanation } from "@/api/records/tools";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { num } from "./num";
import { Figure, Footnote, TableHead, TableRow } from "./Table";

export function PlateBonusCard({ record }: { record: PumbilityExplanation }) {
  if (!record.plate_bonuses) return null;
  return (
    <Card
      title="Plate bonuses"
      description="Added to the grade points before the weight multiplies."
    >
      <Column gap="s">
        <TableHead labels={["Plate", "Single", "Double"]} />
        {record.plate_bonuses.map(({ plate, name, single, double }) => {
          // Strict, so a bonus missing on one side only counts as a difference too. Equal bonuses
          // leave the Double figure plain; otherwise it alone turns heavy and takes the accent
          // colour.
          const differs = single !== double;
          // The name stays on one line and may shrink, so a long one is cut short.
          return (
            <TableRow key={plate}>
              <Row fill gap="s">
                <PlateBadge plate={plate} size="xs" />
                <Txt kind="small" numberOfLines={1} style={{ flexShrink: 1 }}>
                  {name}
                </Txt>
              </Row>
              <Figure>{num(single)}</Figure>
              <Figure weight={differs ? "800" : undefined} color={differs ? "accent" : "text"}>
                {num(double)}
              </Figure>
            </TableRow>
          );
        })}
      </Column>
      <Footnote>
        UG is the one plate that differs by mode. RG is the zero baseline — an unplated clear scores
        its grade alone.
      </Footnote>
    </Card>
  );
}
