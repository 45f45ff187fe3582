/*
 * Shows the searchable song library, with the filter controls in a fixed head and a long list of
 * songs below. The filter state lives in useLibraryFilter: the controls write to it, and SongsList
 * turns it and the loaded library into rows, a count and, for Phoenix 2, the progress card. The
 * search text takes a slower path to the list than to the input field. Loading and its errors are
 * handled by QueryView, whose child gets the library once there is data.
 */
import { useDeferredValue, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { type Library, type LibrarySong, songLibraryQuery } from "@/kit/chart/songLibrary";
import { PageHead, Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useDebounced } from "@/ui/useDebounced";
import { usePageQuery } from "@/ui/usePageQuery";
import {
  emptyLibraryText,
  filterSongLibrary,
  formatLibraryMeta,
  isPhoenix2Song,
  type LibraryFilter,
} from "./library";
import { Phoenix2ProgressSummary } from "./progress/Phoenix2ProgressSummary";
import { ReleaseFilterControl } from "./ReleaseFilterControl";
import { SongRow } from "./SongRow";
import { useLibraryFilter } from "./useLibraryFilter";
import { useListPlace } from "./useListPlace";

const loadingFailed = "Failed to load songs";

export function SongsScreen() {
  const { user } = useAuth();
  // The filter held here is the immediate one. The search field must show it at once, or typed
  // letters would lag behind the keyboard.
  const { filter, setSearch, setMode, setRelease, toggleRemaining } = useLibraryFilter();
  // Scores may have come in while another page was open.
  const library = usePageQuery({ ...songLibraryQuery(user?.id), refetchOnMount: "always" });
  // The list re-renders in the background, so that typing doesn't wait for a thousand badges.
  const search = useDeferredValue(useDebounced(filter.search));

  // The list gets the same filter with search replaced by the debounced and deferred text, whereas
  // release, mode and progress apply directly. A failed refresh is reported in the head only if a
  // library is already there to keep showing.
  return (
    <Screen top="none" scroll={false}>
      <PageHead>
        <View style={styles.controls}>
          <SearchField
            value={filter.search}
            onChangeText={setSearch}
            placeholder={t("songs.searchTitleOrArtist")}
          />
          <ReleaseFilterControl
            value={filter.release}
            onChange={setRelease}
            modeValue={filter.mode}
            onModeChange={setMode}
          />
          {library.data && <RefreshFailure query={library} errorText={loadingFailed} />}
        </View>
      </PageHead>
      <QueryView query={library} errorText={loadingFailed} fill quietRefresh>
        {(data) => (
          <SongsList
            library={data}
            filter={{ ...filter, search }}
            onToggleRemaining={toggleRemaining}
          />
        )}
      </QueryView>
    </Screen>
  );
}

type SongsListProps = {
  library: Library;
  filter: LibraryFilter;
  onToggleRemaining: () => void;
};

/**
 * The key function, the row renderer and the separator are defined outside the component, so they
 * stay the same between renders and give the list no reason to redraw its rows.
 */
const keyOf = (song: LibrarySong) => song.song_group_key;
/**
 * Each row has a boundary of its own, so a song whose rendering throws is contained there and does
 * not take the whole list with it.
 */
const renderSong = ({ item }: { item: LibrarySong }) => (
  <QuietBoundary>
    <SongRow song={item} />
  </QuietBoundary>
);
const Separator = () => <View style={styles.separator} />;

function SongsList({ library, filter, onToggleRemaining }: SongsListProps) {
  const { search, release, mode, progress } = filter;
  const { songs } = library;
  // The progress card works on all Phoenix 2 songs, not on the filtered ones. Searching therefore
  // leaves its figures alone, and the memo keeps the array identical so that they are not computed
  // again.
  const phoenix2Songs = useMemo(() => songs.filter(isPhoenix2Song), [songs]);
  const filtered = useMemo(
    () => filterSongLibrary(songs, search, release, mode, progress),
    [songs, search, release, mode, progress],
  );
  // The key names the current selection, for example "phoenix2,Single,remaining,tide". The search
  // comes last because it is the one part that may contain commas itself.
  const list = useListPlace<LibrarySong>([release, mode, progress, search].join());
  // The count below the card is made from the filtered songs together with the totals, so it can
  // say how many of how many are shown.
  return (
    <LongList
      ref={list}
      data={filtered}
      keyExtractor={keyOf}
      renderItem={renderSong}
      ItemSeparatorComponent={Separator}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.head}>
          {release === "phoenix2" && (
            <Phoenix2ProgressSummary
              songs={phoenix2Songs}
              focusMode={mode}
              remainingOnly={progress === "remaining"}
              onToggleRemaining={onToggleRemaining}
            />
          )}
          <Txt kind="caption" color="textDim">
            {formatLibraryMeta(filter, filtered, phoenix2Songs, library)}
          </Txt>
        </View>
      }
      ListEmptyComponent={
        <Txt color="textMuted" align="center" style={styles.empty}>
          {emptyLibraryText(filter)}
        </Txt>
      }
    />
  );
}

const styles = StyleSheet.create({
  controls: { gap: space.m, paddingTop: space.s },
  list: { paddingHorizontal: space.l, paddingBottom: 80 },
  head: { gap: space.m, paddingBottom: space.s },
  separator: { height: StyleSheet.hairlineWidth, backgroundColor: "rgba(128,140,150,0.25)" },
  empty: { paddingVertical: space.xxl },
});
