import { useWindowDimensions } from "react-native";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";

export type AdminMetric = {
  label: string;
  value: string | number;
  /** What the figure is a part of, or how it was counted. */
  detail?: string;
};

/** The figures at the top of a panel. */
export function AdminMetricStrip({ metrics }: { metrics: readonly AdminMetric[] }) {
  const { fontScale } = useWindowDimensions();
  // Three in a row may leave one alone, break a long word on a narrow phone, or cut names in large text.
  const isWide =
    metrics.length % 3 === 1 || metrics.some(({ label, detail }) => detail || /\S{10}/.test(label));
  const perRow = isWide || fontScale > 1.15 ? 2 : 3;
  return (
    <StatGrid>
      {metrics.map(({ label, value, detail }) => (
        <StatTile
          key={label}
          label={label.toUpperCase()}
          value={String(value)}
          sub={detail}
          perRow={perRow}
        />
      ))}
    </StatGrid>
  );
}
