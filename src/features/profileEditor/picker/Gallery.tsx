/*
 * Lists the sprites or the backdrops in a searchable grid. The assets are grouped, narrowed by the
 * search and cut into rows of headings, folded groups and tiles, which `draw` then renders by
 * kind. The search text and the opened fold are kept here; the chosen picture belongs to the
 * parent and comes back as `selected` after `onPick`.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { GalleryAsset } from "@/api/records/gallery";
import { LongList } from "@/ui/LongList";
import { QueryView } from "@/ui/QueryView";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { FoldedGroup } from "./FoldedGroup";
import { GroupHeading } from "./GroupHeading";
import {
  groupHabitats,
  groupSprites,
  type PickerRow,
  pickerRows,
  searchGroups,
} from "./galleryGroups";
import { NoBackdrop } from "./NoBackdrop";
import { SPRITE_TILE, Tile } from "./Tile";

/**
 * Decides which assets are listed, how many stand in a row and what `selected` is compared with.
 */
export type PickerMode = "sprite" | "hero";

type Assets = { sprites: readonly GalleryAsset[]; habitats: readonly GalleryAsset[] };

export type GalleryProps = {
  /**
   * The whole query rather than its data, since `QueryView` also has to show loading and failure.
   */
  query: UseQueryResult<Assets>;
  mode: PickerMode;
  /** The `url` of a sprite, or the `file` of a backdrop. */
  selected: string;
  /** Called without a picture for the plain profile. */
  onPick: (asset?: GalleryAsset) => void;
};

/** As wide as a sheet gets. */
const maxWidth = 640;

/** Searches the pictures of one kind while typing. */
export function Gallery({ query, mode, selected, onPick }: GalleryProps) {
  const { width, height } = useWindowDimensions();
  const [search, setSearch] = useState("");
  // One flag for the whole list. Nothing here sets it back, so what was unfolded stays so while
  // the gallery is mounted.
  const [isOpen, setOpen] = useState(false);
  const isHero = mode === "hero";
  // The defaults let the grouping below run before the data has come.
  const { sprites = [], habitats = [] } = query.data ?? {};
  const groups = isHero ? groupHabitats(habitats) : groupSprites(sprites);
  // Takes off the list's padding on both sides. The cap keeps a wide window from promising more
  // columns than the sheet can hold.
  const room = Math.min(width, maxWidth) - 2 * space.l;
  // A row of n tiles has n - 1 gaps, so one gap is added to the room before dividing. With a room
  // of 300, tiles of 70 and gaps of 10, that is 310 / 80, so three tiles.
  const perRow = isHero ? 2 : Math.floor((room + space.s) / (SPRITE_TILE + space.s));

  // Reads `selected` from outside the row's data, which is why the list gets it as `extraData`:
  // without that, rows could keep an old mark after a pick.
  const draw = ({ item }: { item: PickerRow }) => {
    if (item.kind === "heading") return <GroupHeading {...item} />;
    if (item.kind === "folded") {
      return <FoldedGroup entries={item.entries} onOpen={() => setOpen(true)} />;
    }
    return (
      <View style={styles.row}>
        {Array.from({ length: perRow }, (_, place) => {
          // Undefined past the end of a short row. Its place is still laid out, so two tiles in a
          // row of four stay as narrow as those above.
          const entry = item.entries[place];
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row's places are fixed
            <View key={place} style={styles.place}>
              {entry && (
                <Tile
                  entry={entry}
                  isHero={isHero}
                  chosen={selected === (isHero ? entry.asset.file : entry.asset.url)}
                  onPick={onPick}
                />
              )}
            </View>
          );
        })}
      </View>
    );
  };

  // The list is keyed by the search text, so each change mounts it anew, from the top. Its row
  // keys are mere positions and would otherwise carry over to different rows.
  return (
    // Takes all the room that the sheet has.
    <View style={[styles.page, { height }]}>
      <View style={styles.search}>
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={isHero ? "Search backdrops…" : "Search sprites…"}
        />
      </View>
      <QueryView query={query} errorText="Failed to load the gallery" fill atEdges>
        {() => (
          <LongList
            key={search}
            data={pickerRows(searchGroups(groups, search), perRow, isOpen)}
            extraData={selected}
            renderItem={draw}
            getItemType={({ kind }) => kind}
            keyExtractor={(_, place) => String(place)}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            ListHeaderComponent={
              isHero && !search ? <NoBackdrop chosen={!selected} onPress={() => onPick()} /> : null
            }
            ListEmptyComponent={
              search.trim() ? <EmptyState title={`Nothing matching “${search.trim()}”.`} /> : null
            }
          />
        )}
      </QueryView>
    </View>
  );
}

/**
 * Rows bring their own bottom padding, as the gap inside a row only parts its tiles.
 */
const styles = StyleSheet.create({
  page: { flexShrink: 1 },
  search: { paddingHorizontal: space.l, paddingBottom: space.m },
  list: { paddingHorizontal: space.l, paddingBottom: space.l },
  row: { flexDirection: "row", gap: space.s, paddingBottom: space.s },
  place: { flex: 1, minWidth: 0 },
});
