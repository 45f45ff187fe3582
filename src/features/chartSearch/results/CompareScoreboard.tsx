import type { ChartSearchFilter, ChartSearchRow } from "@/api/records/chartSearch";
import { Txt } from "@/ui/Txt";

type CompareScoreboardProps = {
  rows: readonly ChartSearchRow[];
  filter: ChartSearchFilter;
  viewerName?: string;
  rivalName?: string;
};

export const CompareScoreboard = ({ viewerName, rivalName }: CompareScoreboardProps) => (
  <Txt>{`${viewerName || "You"}  vs  ${rivalName || "Them"}`}</Txt>
);
