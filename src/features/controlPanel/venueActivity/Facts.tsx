import { formatNumber } from "@/lib/figures";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";

type FactsProps = { facts: Record<string, number | string> };

/** Figures of a day or a member, by their names. */
export function Facts({ facts }: FactsProps) {
  const all = Object.entries(facts);
  // Never one alone in the last row.
  const flexBasis = all.length % 3 === 1 ? "44%" : "29%";
  return (
    <Row wrap gap="m" align="flex-start">
      {all.map(([label, value]) => (
        <Row key={label} style={{ flexBasis }}>
          <Stat
            align="flex-start"
            label={label}
            value={typeof value === "number" ? formatNumber(value) : value}
          />
        </Row>
      ))}
    </Row>
  );
}
