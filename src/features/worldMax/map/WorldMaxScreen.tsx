import { useState } from "react";
import { Keyboard, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { type Id, isSameId } from "@/api/address";
import { lowWindow } from "@/platform/mapParts";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { TopBar } from "@/shell/TopBar";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { type VenueSearch, worldMaxVenuesQuery } from "../queries";
import { PlaceCount } from "./page/PlaceCount";
import { PlacesCard } from "./page/PlacesCard";
import { SearchPanel } from "./page/SearchPanel";
import { boundsFromCamera } from "./page/searchArea";
import { VenuePreview } from "./page/VenuePreview";
import { headlineVersion } from "./page/venueLines";
import { WorldMap, type WorldMapCamera } from "./WorldMap";

const everywhere: VenueSearch = { text: "", game: "", area: null };

/** Up to this zoom, nobody has looked for an area yet. */
const wholeWorld = 2;

const addVenue = () => openPath(links.newVenue());

/** The arcades of the world, with what searches them above the map. */
export function WorldMaxScreen() {
  const { top, bottom } = useSafeAreaInsets();
  const isLow = useWindowDimensions().height < lowWindow;
  const [search, setSearch] = useState(everywhere);
  const [selectedId, setSelectedId] = useState<Id | null>(null);
  const [camera, setCamera] = useState<WorldMapCamera>();
  const [isMapLost, setMapLost] = useState(false);
  const query = usePageQuery(worldMaxVenuesQuery(search));
  const venues = query.data?.venues ?? [];
  // It may be missing from a search, and comes back with the next one.
  const selected = venues.find(({ id }) => isSameId(id, selectedId));

  function change(changes: Partial<VenueSearch>) {
    setSearch({ ...search, ...changes });
    // Another version of the same places keeps it.
    if (!("game" in changes)) setSelectedId(null);
  }

  function select(id: Id) {
    // A press on the phone's map leaves the keyboard open, and the place's card behind it.
    Keyboard.dismiss();
    setSelectedId(id);
  }

  return (
    <Screen top="none" scroll={false}>
      <Row style={[styles.head, { paddingTop: top + space.s }]}>
        <Column>
          <Txt kind="eyebrow" color="accent">
            ARCADE PLACES
          </Txt>
          <Txt kind="title" role="heading">
            World Max
          </Txt>
        </Column>
        <TopBar showBrand={false} />
      </Row>
      {/* Clear of the system's bar, which would hide who made the map. */}
      <View style={[styles.pane, { marginBottom: bottom }]}>
        {/* Before the map: the way to the search must not lead through all pins. */}
        <View style={styles.over}>
          {/* Only hidden, so that it keeps what is typed. */}
          <View style={selected && isLow && styles.hidden}>
            <SearchPanel
              search={search}
              view={boundsFromCamera(camera)}
              isTruncated={!!query.data?.isTruncated && (camera?.zoom ?? 0) > wholeWorld}
              onChange={change}
            />
          </View>
          <View style={styles.middle}>
            {/* The map's own failure stands there, with its "Try again". */}
            {!isMapLost && (
              <PlacesCard
                query={query}
                isFiltered={!!(search.text || search.game || search.area)}
                onAdd={addVenue}
              />
            )}
          </View>
          {selected ? (
            <VenuePreview venue={selected} onClose={() => setSelectedId(null)} />
          ) : (
            <Row gap="s" align="flex-end" style={styles.foot}>
              <Column fill align="flex-start" style={styles.foot}>
                <PlaceCount query={query} isAlone={isMapLost} />
              </Column>
              <Button
                icon="plus"
                label="Add a place"
                accessibilityLabel="Add a venue"
                onPress={addVenue}
              />
            </Row>
          )}
        </View>
        <WorldMap
          venues={venues.map((venue) => ({
            id: venue.id,
            name: venue.name,
            latitude: venue.latitude,
            longitude: venue.longitude,
            installationCount: venue.installation_count ?? 0,
            currentVersion: headlineVersion(venue),
          }))}
          selectedVenueId={selectedId}
          onSelectVenue={select}
          onCameraChanged={setCamera}
          onFailed={setMapLost}
          style={styles.map}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: space.l, paddingBottom: space.s },
  pane: { flex: 1 },
  map: { flex: 1, minHeight: 0, borderRadius: 0 },
  over: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    gap: space.s,
    padding: space.s,
    // The line below it tells who made the map.
    paddingBottom: 48,
    pointerEvents: "box-none",
  },
  middle: { flex: 1, justifyContent: "center", pointerEvents: "box-none" },
  foot: { pointerEvents: "box-none" },
  hidden: { display: "none" },
});
