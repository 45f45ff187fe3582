import type { ReactElement } from "react";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { LongList } from "@/ui/LongList";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type ResultsCardsProps = {
  rows: readonly ChartSearchRow[];
  subject: string;
  rivalName?: string;
  subjectName?: string;
  viewerName?: string;
  header?: ReactElement;
  contentInsetBottom?: number;
  onEndReached?: () => void;
  loadingMore: boolean;
  hasMore?: boolean;
};

const nameOf = (row: ChartSearchRow) =>
  row.song_title || row.username || row.skill_name || row.ladder;

export const ResultsCards = (props: ResultsCardsProps) => (
  <LongList
    data={props.rows}
    keyExtractor={(_, index) => String(index)}
    renderItem={({ item }) => <Txt>{nameOf(item)}</Txt>}
    ListHeaderComponent={props.header}
    keyboardShouldPersistTaps="handled"
    onEndReached={props.onEndReached}
    contentContainerStyle={{
      paddingHorizontal: space.m,
      paddingBottom: props.contentInsetBottom,
    }}
  />
);
