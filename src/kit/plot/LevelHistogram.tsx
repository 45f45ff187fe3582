import { levelBars, mostLevels } from "./bars";
import { StackedBarChart } from "./StackedBarChart";

type LevelHistogramProps = {
  /** What is counted, for screen readers. */
  name: string;
  /** By level, "18". */
  counts: Readonly<Record<string, number>>;
  color: string;
  /** Before each level. */
  prefix?: string;
  height?: number;
};

/** How many of each level. Draws nothing if there are none. */
export function LevelHistogram({ name, counts, height = 150, ...look }: LevelHistogramProps) {
  const bars = levelBars(counts, look);
  return (
    bars.length > 0 && (
      <StackedBarChart name={name} bars={bars} height={height} maxBars={mostLevels} />
    )
  );
}
