import { displaySongTitle } from "@/i18n/songTitles";
import { ItemRow, type ItemRowProps } from "@/ui/ItemRow";
import { ChartJacket, type ChartJacketProps } from "./ChartJacket";
import { spokenSongChart } from "./modes";

type ChartRowProps = ItemRowProps &
  Omit<ChartJacketProps, "isSilent"> & {
    /** The song's, which is shown in the app's language. */
    title: string;
  };

/** A chart in a list: its picture with mode and level, and whatever the list tells of it. */
export function ChartRow(props: ChartRowProps) {
  const { jacketUrl, mode, level, size = "xs", withBadge = true, fallback, ...row } = props;
  return (
    <ItemRow
      {...row}
      title={displaySongTitle(row.title)}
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
