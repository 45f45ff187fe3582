import { Row } from "@/ui/Row";
import { StatTile } from "@/ui/StatTile";

type InsightMetricReadoutProps = {
  label: string;
  value: string;
  /** What the value covers. */
  meta: string;
};

/** One figure, in a `StatGrid`. */
export function InsightMetricReadout({ label, value, meta }: InsightMetricReadoutProps) {
  const tile = <StatTile label={label} value={value} sub={meta} />;
  // The parts of a breakdown don't fit into half a row.
  return value.length > 14 ? (
    <Row align="stretch" style={{ flexBasis: "100%" }}>
      {tile}
    </Row>
  ) : (
    tile
  );
}
