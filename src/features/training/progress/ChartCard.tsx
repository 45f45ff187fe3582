/*
 * Frames a stacked bar chart in a card with a heading, adding a legend and a note where they are
 * given. The remaining props go to the chart as they are.
 */
import type { ComponentProps } from "react";
import { Legend, type LegendEntry } from "@/kit/plot/Legend";
import { StackedBarChart } from "@/kit/plot/StackedBarChart";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";

/**
 * Leaves out name, as the title fills that part; a name among the spread props would replace it.
 */
type ChartCardProps = Omit<ComponentProps<typeof StackedBarChart>, "name"> & {
  eyebrow: string;
  title: string;
  legend?: readonly LegendEntry[];
  note?: string;
};

export const ChartCard = ({ eyebrow, title, legend, note, ...chart }: ChartCardProps) => (
  <Card eyebrow={eyebrow} title={title}>
    <StackedBarChart name={title} {...chart} />
    {legend && <Legend items={legend} />}
    {note && (
      <Txt kind="small" color="textMuted">
        {note}
      </Txt>
    )}
  </Card>
);
