import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";

type AdminMetric = { label: string; value: string | number };

/** The figures at the top of a panel. */
export const AdminMetricStrip = ({ metrics }: { metrics: readonly AdminMetric[] }) => (
  <StatGrid>
    {metrics.map(({ label, value }) => (
      <StatTile key={label} label={label.toUpperCase()} value={String(value)} perRow={3} />
    ))}
  </StatGrid>
);
