import { ItemRow, type ItemRowProps } from "@/ui/ItemRow";
import { ChartJacket, type ChartJacketProps } from "./ChartJacket";
import { spokenSongChart } from "./modes";

type ChartRowProps = ItemRowProps & Omit<ChartJacketProps, "isSilent"> & { title: string };

/** A chart in a list: its picture with mode and level, and whatever the list tells of it. */
export function ChartRow(props: ChartRowProps) {
  const { jacketUrl, mode, level, size = "xs", withBadge = true, fallback, ...row } = props;
  return (
    <ItemRow
      {...row}
      label={row.label ?? (withBadge ? spokenSongChart(row.title, mode, level) : undefined)}
      picture={
        <ChartJacket
          jacketUrl={jacketUrl}
          mode={mode}
          level={level}
          size={size}
          withBadge={withBadge}
          isSilent
          fallback={fallback}
        />
      }
    />
  );
}
