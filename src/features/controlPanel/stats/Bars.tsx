import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { BarRow } from "@/kit/plot/BarRow";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { type Color, colorOf } from "@/ui/colors";
import { Column } from "@/ui/Row";
import { useTheme } from "@/ui/theme";

export type BarEntry = {
  label: string;
  /** Counts as 0 where it is missing. */
  value?: number;
  caption?: string;
};

type BarsProps = {
  data: readonly BarEntry[];
  tint?: Color;
  valueFormat?: (value: unknown) => string;
  empty?: string;
};

/** Figures as bars below each other, of which the largest fills the width. */
export function Bars(props: BarsProps) {
  const { data, tint = "accent", valueFormat = formatNumber } = props;
  const { theme } = useTheme();
  if (!data.length) {
    return <AdminEmpty>{props.empty ?? "Nothing recorded in this window."}</AdminEmpty>;
  }
  const most = Math.max(1, ...data.map(({ value }) => readNumber(value)));
  return (
    <Column gap="m">
      {data.map(({ label, value, caption }, place) => (
        <BarRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two songs may have one title
          key={place}
          label={label}
          note={caption}
          text={valueFormat(value)}
          share={readNumber(value) / most}
          least={readNumber(value) > 0 ? 0.02 : 0}
          color={colorOf(theme, tint)}
        />
      ))}
    </Column>
  );
}
