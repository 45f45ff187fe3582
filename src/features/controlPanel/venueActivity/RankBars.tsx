import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { BarRow } from "@/kit/plot/BarRow";
import { formatNumber } from "@/lib/figures";
import { Column } from "@/ui/Row";

type RankBarsProps = {
  /** Sorted already. Those with nothing to show are left out. */
  rows: readonly { label: string; value: number; note?: string }[];
  valueFormat?: (value: number) => string;
};

const most = 20;

/** The first of a ranking, against the longest of them. */
export function RankBars({ rows, valueFormat = formatNumber }: RankBarsProps) {
  const shown = rows.filter(({ value }) => value > 0).slice(0, most);
  if (!shown.length) return <AdminEmpty>Nothing recorded in this range.</AdminEmpty>;
  const top = Math.max(1, ...shown.map(({ value }) => value));
  return (
    <Column gap="m">
      {shown.map(({ label, value, note }, at) => (
        <BarRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two songs may have one title
          key={at}
          label={label}
          note={note}
          text={valueFormat(value)}
          share={value / top}
          least={0.02}
        />
      ))}
    </Column>
  );
}
