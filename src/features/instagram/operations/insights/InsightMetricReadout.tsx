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
  // The parts of a breakdown don't fit into half a row.
  const isLong = value.length > 14;
  const tile = <StatTile label={label} value={value} valueLines={isLong ? 2 : 1} sub={meta} />;
  return isLong ? (
    <Row align="stretch" style={{ flexBasis: "100%" }}>
      {tile}
    </Row>
  ) : (
    tile
  );
}
