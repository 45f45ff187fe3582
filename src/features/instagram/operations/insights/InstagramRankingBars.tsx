/*
 * Draws up to six values as numbered bars measured against the largest, or says that there is
 * nothing to compare. It serves both the ranking of posts and the engagement mix of one post.
 */
import { BarRow } from "@/kit/plot/BarRow";
import { plotFigure } from "@/kit/plot/scales";
import { Column } from "@/ui/Row";
import { EmptyState } from "@/ui/states";

type InstagramRankingBarsProps = {
  /** Sorted already; the first six are drawn. */
  points: readonly { id: string; label: string; value: number }[];
  valueLabel: string;
};

export function InstagramRankingBars({ points, valueLabel }: InstagramRankingBarsProps) {
  // Filtered before it is cut, so a value that isn't a number takes none of the six places.
  const shown = points.filter(({ value }) => Number.isFinite(value)).slice(0, 6);
  const measure = valueLabel.toLowerCase();
  if (!shown.length) {
    return (
      <EmptyState
        title="No comparable posts"
        body={`Instagram did not return ${measure} for these posts.`}
      />
    );
  }
  // Values of 40 and 10 give shares of 1 and 0.25. The 1 keeps a list of zeros from dividing by 0.
  const top = Math.max(1, ...shown.map(({ value }) => value));
  return (
    <Column gap="m" role="group" aria-label={`Top posts by ${measure}`}>
      {shown.map(({ id, label, value }, at) => (
        <BarRow
          key={id}
          label={`${at + 1}. ${label}`}
          text={plotFigure(value)}
          share={value / top}
          least={0.03}
        />
      ))}
    </Column>
  );
}
