/*
 * Lays out one page of a board as a long list: the head scrolls above the rows, the pager stands
 * below them. The query and its rows come in separately, so the list itself needs to know nothing
 * of the shape of the answer. Loading, failure and emptiness appear in the list's empty slot,
 * while a failed refetch over loaded rows is told in the head.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { type ReactNode, useRef } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useRefreshControl } from "@/shell/Screen";
import { LongList, type LongListRef } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState, LoadingState } from "@/ui/states";
import { Pager, type PagerProps } from "./Pager";

/**
 * Entry ties the rows to keyOf and renderEntry. The query stays untyped, as it serves only for its
 * state and for refetching.
 */
type BoardListProps<Entry> = {
  query: UseQueryResult;
  /** Missing until the page has loaded. */
  entries: readonly Entry[] | undefined;
  /**
   * Must differ between the rows of a page, since the list tells its rows apart by it.
   */
  keyOf: (entry: Entry) => string;
  renderEntry: (entry: Entry) => ReactNode;
  /** Scrolls with the rows. */
  head?: ReactNode;
  pager?: PagerProps;
  /** For a failure that says nothing of itself. */
  errorText: string;
  emptyText: string;
};

/** A page of a board, with what stands above it. Pulling it down refetches it. */
export function BoardList<Entry>(props: BoardListProps<Entry>) {
  const { query, entries, keyOf, renderEntry, head, pager, errorText, emptyText } = props;
  const { bottom } = useSafeAreaInsets();
  // The loading state takes at least half the window, 400 of a height of 800, so that it doesn't
  // cling to the head.
  const { height } = useWindowDimensions();
  const list = useRef<LongListRef<Entry>>(null);
  const refreshControl = useRefreshControl([query]);
  // Stands in for the pager's own onTurn. The buttons are in the footer, so without the jump to
  // the top a reader would begin the next page at its end.
  const turn = (page: number) => {
    pager?.onTurn(page);
    list.current?.scrollToTop({ animated: false });
  };
  // A boundary around the single row keeps an entry that fails to render from taking the others
  // down with it.
  return (
    <LongList
      ref={list}
      data={entries}
      keyExtractor={keyOf}
      renderItem={({ item }) => <QuietBoundary>{renderEntry(item)}</QuietBoundary>}
      gap="xs"
      refreshControl={refreshControl}
      contentContainerStyle={{ paddingHorizontal: space.l, paddingBottom: bottom + space.xl }}
      ListHeaderComponent={
        <View style={styles.head}>
          {head}
          {entries && <RefreshFailure query={query} errorText={errorText} />}
        </View>
      }
      ListEmptyComponent={
        <QueryView
          query={query}
          errorText={errorText}
          quietRefresh
          loading={
            <View style={{ minHeight: height / 2 }}>
              <LoadingState />
            </View>
          }
        >
          {() => <EmptyState title={emptyText} />}
        </QueryView>
      }
      ListFooterComponent={
        pager && (
          <View style={styles.foot}>
            <Pager {...pager} onTurn={turn} />
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: space.m, paddingBottom: space.m },
  foot: { paddingTop: space.s },
});
