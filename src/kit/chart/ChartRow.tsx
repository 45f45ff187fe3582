import { ItemRow, type ItemRowProps } from "@/ui/ItemRow";
import { ChartJacket, type ChartJacketProps } from "./ChartJacket";

type ChartRowProps = ItemRowProps &
  ChartJacketProps & {
    /** The song's title in the words of its list: as sent, or by `displaySongTitle`. */
    title: string;
  };

/** A chart in a list: its picture with mode and level, and whatever the list tells of it. */
export function ChartRow(props: ChartRowProps) {
  const { jacketUrl, mode, level, size = "xs", withBadge, fallback, ...row } = props;
  return (
    <ItemRow
      {...row}
      picture={
        <ChartJacket
          jacketUrl={jacketUrl}
          mode={mode}
          level={level}
          size={size}
          withBadge={withBadge}
          fallback={fallback}
        />
      }
    />
  );
}
