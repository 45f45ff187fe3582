/*
 * Searches the library and lists the songs found, each with its charts as chips. The ids of the
 * held charts are gathered here once and handed to the rows, while the ticks are passed through
 * unread. Each row has its own boundary around it.
 */
import { StyleSheet } from "react-native";
import type { SongListItem } from "@/api/records/lists";
import { findSongs, type LibrarySong } from "@/kit/chart/songLibrary";
import { LongList } from "@/ui/LongList";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { SongRow } from "./SongRow";
import type { Ticks } from "./ticks";

type SongPickerProps = {
  songs: readonly LibrarySong[];
  search: string;
  /** What the list holds already. */
  held?: readonly SongListItem[];
  ticks: Ticks;
};

export function SongPicker({ songs, search, held = [], ticks }: SongPickerProps) {
  const found = findSongs(songs, search);
  // The ids are made numbers because a Set compares without converting: "412" would not match a
  // chart_id of 412, and a held chart could be ticked again.
  const heldIds = new Set(held.map(({ chartId }) => Number(chartId)));
  const renderSong = ({ item }: { item: LibrarySong }) => (
    <QuietBoundary>
      <SongRow song={item} heldIds={heldIds} ticks={ticks} />
    </QuietBoundary>
  );
  // The search text is the list's key, so a new search mounts a new list, which starts at the top
  // instead of at the old scroll position.
  return (
    <LongList
      key={search}
      data={found}
      keyExtractor={keyOf}
      renderItem={renderSong}
      gap="m"
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.list}
      ListEmptyComponent={
        <EmptyState title={search ? "No songs match your search." : "No songs available."} />
      }
    />
  );
}

const keyOf = (song: LibrarySong) => song.song_group_key;

const styles = StyleSheet.create({
  // The last songs scroll up to where a thumb reaches them.
  list: { paddingHorizontal: space.l, paddingBottom: 120 },
});
