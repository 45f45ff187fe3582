/*
 * Lists the charts of one list under its summary, and connects each row to the writes that move
 * it, remove it or set its target. The rows come in the chosen sort order, and moving is offered
 * only in the custom one. A removal goes through a question first. A press on a target stores that
 * item, which opens the chooser until it is closed.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { SongList, SongListItem } from "@/api/records/lists";
import { displaySongTitle } from "@/i18n/songTitles";
import { useRefreshControl } from "@/shell/Screen";
import { confirmAction } from "@/ui/dialogs";
import { LongList } from "@/ui/LongList";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { useMoveItem, useRemoveItem, useSetTarget } from "../queries";
import { ListItemRow } from "./ListItemRow";
import { ListSummary } from "./ListSummary";
import { SortChips } from "./SortChips";
import { sortListItems } from "./sorting";
import { TargetChooser } from "./TargetChooser";
import { useListSort } from "./useListSort";

/**
 * The query comes along with the list because pulling down and the failure notice need its state,
 * not just its data.
 */
type ListChartsProps = { list: SongList; query: UseQueryResult };

export function ListCharts({ list, query }: ListChartsProps) {
  const sort = useListSort();
  const items = sortListItems(list.items, sort);
  // For an empty list this is -1, which does no harm as no row is drawn. With 3 charts it is 2, so
  // the row at index 2 can't move down.
  const last = items.length - 1;
  // The item whose target is being chosen. While it is undefined the chooser isn't mounted.
  const [aimed, setAimed] = useState<SongListItem>();
  const { write: move } = useMoveItem(list);
  const { write: remove } = useRemoveItem(list);
  const { write: setTarget } = useSetTarget(list);
  const refreshControl = useRefreshControl([query]);
  const { bottom } = useSafeAreaInsets();

  // Nothing is written here: the removal is handed over as what to do once the player confirms.
  const askToRemove = (item: SongListItem) =>
    confirmAction(
      "Remove from list?",
      `“${displaySongTitle(item.songTitle) || "Unknown song"}” will be removed from this list.`,
      () => remove(item),
      { confirmLabel: "Remove", destructive: true },
    );
  // A step up or down means something only if the neighbours on the screen are those in the list's
  // own order. In any other sort no move function is passed, and the row then leaves out its
  // arrows. The index is the place in the sorted items, which is what the two limits need.
  const renderItem = ({ item, index }: { item: SongListItem; index: number }) => (
    <QuietBoundary>
      <ListItemRow
        item={item}
        onMove={sort === "custom" ? move : undefined}
        canMoveUp={index > 0}
        canMoveDown={index < last}
        onTarget={setAimed}
        onRemove={askToRemove}
      />
    </QuietBoundary>
  );

  // The sort chips appear from 2 charts on, as there is nothing to sort below that.
  return (
    <>
      <LongList
        data={items}
        keyExtractor={keyOf}
        renderItem={renderItem}
        gap="s"
        refreshControl={refreshControl}
        contentContainerStyle={{ ...styles.list, paddingBottom: bottom + space.xl }}
        ListHeaderComponent={
          <View style={styles.head}>
            <RefreshFailure query={query} errorText="Could not load this list." />
            <ListSummary list={list} />
            {items.length > 1 && <SortChips sort={sort} />}
          </View>
        }
        ListEmptyComponent={
          <EmptyState
            title="No charts yet"
            body="Tap “Add charts” above to start curating, or open any song and use “Save to list”."
          />
        }
      />
      {aimed && (
        <TargetChooser
          item={aimed}
          onChoose={(target) => setTarget({ item: aimed, target })}
          onClose={() => setAimed(undefined)}
        />
      )}
    </>
  );
}

/**
 * A list key has to be a string. The item's id stays with it through moves and sorts, which an
 * index would not.
 */
const keyOf = ({ id }: SongListItem) => String(id);

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.l, paddingTop: space.m },
  head: { gap: space.m, paddingBottom: space.m },
});
