import { useWindowDimensions } from "react-native";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";

type AdminMetric = { label: string; value: string | number };

/** The figures at the top of a panel. */
export function AdminMetricStrip({ metrics }: { metrics: readonly AdminMetric[] }) {
  const { fontScale } = useWindowDimensions();
  // Never one alone in the last row, and no name cut by large text.
  const perRow = metrics.length % 3 === 1 || fontScale > 1.15 ? 2 : 3;
  return (
    <StatGrid>
      {metrics.map(({ label, value }) => (
        <StatTile key={label} label={label.toUpperCase()} value={String(value)} perRow={perRow} />
      ))}
    </StatGrid>
  );
}
