import { useQuery } from "@tanstack/react-query";
import { useDeferredValue, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import type { SongGroup, SongLibrary } from "@/api/records/songs";
import { t } from "@/i18n/texts";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { PageHead, Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { LongList } from "@/ui/LongList";
import { QueryView } from "@/ui/QueryView";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useDebounced } from "@/ui/useDebounced";
import {
  emptyLibraryText,
  filterSongLibrary,
  formatLibraryMeta,
  isPhoenix2Song,
  type LibraryFilter,
} from "./library";
import { Phoenix2ProgressSummary } from "./Phoenix2ProgressSummary";
import { useFreshScoresOnFocus } from "./queries";
import { ReleaseFilterControl } from "./ReleaseFilterControl";
import { SongRow } from "./SongRow";
import { useLibraryFilter } from "./useLibraryFilter";
import { useListPlace } from "./useListPlace";

export function SongsScreen() {
  const { user } = useAuth();
  const { filter, change, pickRelease } = useLibraryFilter();
  const library = useQuery(songLibraryQuery(user?.id));
  useFreshScoresOnFocus(user?.id);
  // The list follows the typing behind it, so that no key waits for a thousand badges.
  const search = useDeferredValue(useDebounced(filter.search));

  return (
    <Screen top="none" scroll={false}>
      <PageHead>
        <View style={styles.controls}>
          <SearchField
            value={filter.search}
            onChangeText={(text) => change({ search: text })}
            placeholder={t("songs.searchTitleOrArtist")}
          />
          <ReleaseFilterControl
            value={filter.release}
            onChange={pickRelease}
            modeValue={filter.mode}
            onModeChange={(mode) => change({ mode })}
          />
        </View>
      </PageHead>
      <QueryView query={library} errorText="Failed to load songs" fill>
        {(data) => (
          <SongsList
            library={data}
            filter={{ ...filter, search }}
            onToggleRemaining={() =>
              change({ progress: filter.progress === "remaining" ? "all" : "remaining" })
            }
          />
        )}
      </QueryView>
    </Screen>
  );
}

type SongsListProps = {
  library: SongLibrary;
  filter: LibraryFilter;
  onToggleRemaining: () => void;
};

const keyOf = (song: SongGroup) => song.song_group_key;
const renderSong = ({ item }: { item: SongGroup }) => <SongRow song={item} />;
const Separator = () => <View style={styles.separator} />;

function SongsList({ library, filter, onToggleRemaining }: SongsListProps) {
  const { search, release, mode, progress } = filter;
  const { songs } = library;
  const phoenix2Songs = useMemo(() => songs.filter(isPhoenix2Song), [songs]);
  const filtered = useMemo(
    () => filterSongLibrary(songs, search, release, mode, progress),
    [songs, search, release, mode, progress],
  );
  const list = useListPlace<SongGroup>([release, mode, progress, search].join());
  return (
    <LongList
      ref={list}
      maintainVisibleContentPosition={{ disabled: true }}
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
