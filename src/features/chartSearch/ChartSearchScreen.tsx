import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStore } from "@/lib/store";
import { PageHead, Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { usePageQuery } from "@/ui/usePageQuery";
import { FiltersButton } from "./FiltersButton";
import { countFilters } from "./filter";
import { SearchHead } from "./head/SearchHead";
import { noOptions, searchOptionsQuery } from "./queries";
import { ResultsCards } from "./results/ResultsCards";
import { createSearch } from "./search";
import { FilterSheet } from "./sheet/FilterSheet";

/** The room that the button over the list takes. */
const buttonRoom = 88;

/** Finds charts, scores and players by a question in plain words or by a filter. */
export function ChartSearchScreen() {
  const { user } = useAuth();
  const { bottom } = useSafeAreaInsets();
  const { data: options = noOptions } = usePageQuery(searchOptionsQuery);
  const [search] = useState(createSearch);
  const state = useStore(search);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { answer, rows, filter } = state;
  // What is on screen keeps the words of its own search while the next one is being prepared.
  const shown = answer?.filter ?? filter;

  return (
    <Screen top="none" scroll={false}>
      <PageHead />
      <View style={styles.fill} {...onScrollByHand(search.onScrollByHand)}>
        <ResultsCards
          rows={rows}
          subject={shown.subject}
          rivalName={shown.compare?.username}
          subjectName={answer?.meta.subject_username || undefined}
          viewerName={user?.username}
          header={
            <SearchHead
              search={search}
              state={state}
              options={options}
              viewerName={user?.username}
            />
          }
          contentInsetBottom={bottom + buttonRoom}
          onEndReached={search.loadMore}
          loadingMore={state.isLoadingMore}
          hasMore={answer?.meta.has_more}
          error={state.phase === "answered" ? state.error : ""}
          onRetry={search.tryAgain}
        />
      </View>
      <FiltersButton count={countFilters(filter)} onPress={() => setSheetOpen(true)} />
      <FilterSheet
        visible={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        search={search}
        state={state}
        options={options}
      />
    </Screen>
  );
}

/** By finger, or in the browser by wheel. */
const onScrollByHand = (onMove: () => void) => ({
  onTouchMove: onMove,
  ...(process.env.EXPO_OS === "web" && { onWheel: onMove }),
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
