import type { ReactElement } from "react";
import { StyleSheet } from "react-native";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { LongList } from "@/ui/LongList";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { ChartResultCard } from "./ChartResultCard";
import { LadderCard } from "./LadderCard";
import { ListEnd } from "./ListEnd";
import { RankCard } from "./RankCard";
import { rowKey } from "./rowKey";
import { SkillCard } from "./SkillCard";

type Results = {
  /** What was searched for, which decides how every row looks. */
  subject: string;
  /** The players of a comparison. */
  rivalName?: string;
  subjectName?: string;
  /** Finds their own place in a ranking. */
  viewerName?: string;
  onSelect?: (row: ChartSearchRow) => void;
};

type ResultsCardsProps = Results & {
  rows: readonly ChartSearchRow[];
  header?: ReactElement;
  /** Stands below the list's own last line. */
  footer?: ReactElement;
  contentInsetBottom?: number;
  onEndReached?: () => void;
  loadingMore: boolean;
  hasMore?: boolean;
  /** Why the next page is missing. */
  error?: string;
  onRetry?: () => void;
};

/** The results of a search, one card each. */
export function ResultsCards(props: ResultsCardsProps) {
  const { rows, header, footer, contentInsetBottom = space.xl, onEndReached } = props;
  const { subject, rivalName, subjectName, viewerName, onSelect } = props;
  const { loadingMore, hasMore, error, onRetry } = props;
  return (
    <LongList
      data={rows}
      keyExtractor={rowKey}
      renderItem={({ item }) => (
        <QuietBoundary>
          <ResultCard row={item} {...{ subject, rivalName, subjectName, viewerName, onSelect }} />
        </QuietBoundary>
      )}
      gap="s"
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // After "Ask" the keyboard would stay over the results. Browsers scroll to a touched field, which would close it.
      keyboardDismissMode={process.env.EXPO_OS === "web" ? "none" : "on-drag"}
      contentContainerStyle={{ paddingHorizontal: space.l, paddingBottom: contentInsetBottom }}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={styles.head}
      ListFooterComponent={
        <>
          <ListEnd
            count={rows.length}
            isLoading={loadingMore}
            isComplete={hasMore === false}
            error={error}
            onRetry={onRetry}
          />
          {footer}
        </>
      }
    />
  );
}

function ResultCard({ row, viewerName, ...results }: Results & { row: ChartSearchRow }) {
  switch (results.subject) {
    case "hypothetical_titles":
      return <LadderCard row={row} />;
    case "player_skills":
      return <SkillCard row={row} />;
    case "skill_ranking":
      return <RankCard row={row} isViewer={!!viewerName && row.username === viewerName} />;
    default:
      return <ChartResultCard row={row} {...results} />;
  }
}

const styles = StyleSheet.create({ head: { paddingBottom: space.m } });
