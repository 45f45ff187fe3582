import { useIsFocused } from "expo-router";
import { useEffect, useMemo, useRef, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { type Id, isSameId } from "@/api/address";
import { MapView } from "@/platform/MapView";
import type { MapHandle, MapPosition, MapSight } from "@/platform/mapParts";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { useFirstRows } from "@/ui/useFirstRows";
import {
  getWorldMapInitialTarget,
  getWorldMaxMapStyleUrl,
  isValidWorldMapCoordinate,
  normalizeLongitude,
  worldView,
} from "./view/config";
import { DraftPin } from "./view/DraftPin";
import {
  MapAttribution,
  MapErrorOverlay,
  MapLoadingOverlay,
  MapPlacementHint,
} from "./view/overlays";
import type { Coordinate, WorldMapCamera, WorldMapMarker } from "./view/types";
import { VenuePin } from "./view/VenuePin";

export type { Coordinate, WorldMapCamera };

type WorldMapProps = {
  venues: readonly WorldMapMarker[];
  selectedVenueId: Id | null;
  onSelectVenue: (id: Id) => void;
  onCameraChanged?: (camera: WorldMapCamera) => void;
  /** Told when the map can't load, and when it can again. */
  onFailed?: (hasFailed: boolean) => void;
  /** Where to look, in place of the pins. */
  initialCoordinates?: Coordinate & { zoom?: number };
  /** For maps on which a tap places something. */
  onPressCoordinate?: (latitude: number, longitude: number) => void;
  draftCoordinate?: Coordinate;
  style?: StyleProp<ViewStyle>;
};

/** How long a map may take to load, in ms. */
const patience = 20_000;

/** One gesture can be reported twice, as a tap and as a long press. */
const isRepeated = (press: Tap, last: Tap | undefined) =>
  last !== undefined &&
  press.time - last.time < 450 &&
  Math.abs(press.latitude - last.latitude) < 1e-6 &&
  Math.abs(press.longitude - last.longitude) < 1e-6;

type Tap = Coordinate & { time: number };

function cameraOf({ center, bounds, ...rest }: MapSight): WorldMapCamera {
  const [longitude, latitude] = center;
  const [west, south, east, north] = bounds;
  return {
    latitude,
    longitude,
    ...rest,
    bounds: {
      northEast: { latitude: north, longitude: east },
      southWest: { latitude: south, longitude: west },
    },
  };
}

/** The world with its venues. What it should look at decides the camera, until the player moves it. */
export function WorldMap(props: WorldMapProps) {
  const { venues, selectedVenueId, onSelectVenue, onCameraChanged, onPressCoordinate } = props;
  const { initialCoordinates, draftCoordinate, onFailed } = props;
  const { theme } = useTheme();
  const isOnTop = useIsFocused();
  const map = useRef<MapHandle>(null);
  const lastPress = useRef<Tap>(undefined);
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<"loading" | "ready" | "error">("loading");

  const placed = useMemo(() => venues.filter(isValidWorldMapCoordinate), [venues]);
  const { length: drawn } = useFirstRows(placed, 40);
  const target = useMemo(
    () => getWorldMapInitialTarget(placed, initialCoordinates, draftCoordinate),
    [placed, initialCoordinates, draftCoordinate],
  );
  const wanted = target === worldView ? "" : JSON.stringify(target);
  /** Where the camera was last sent: an equal target leaves it where the player has moved it. */
  const applied = useRef(wanted);

  useEffect(() => onFailed?.(state === "error"), [state, onFailed]);

  const fail = () => setState((now) => (now === "loading" ? "error" : now));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt has its own time
  useEffect(() => {
    if (state !== "loading") return;
    const timer = setTimeout(fail, patience);
    return () => clearTimeout(timer);
  }, [state, attempt]);

  useEffect(() => {
    // A covered map has no size to fit anything into.
    if (state !== "ready" || !isOnTop || !wanted || wanted === applied.current) return;
    map.current?.moveTo(target);
    applied.current = wanted;
  }, [state, isOnTop, wanted, target]);

  function retry() {
    applied.current = wanted;
    setState("loading");
    setAttempt(attempt + 1);
  }

  function place([given, latitude]: MapPosition) {
    const press = { latitude, longitude: normalizeLongitude(given), time: Date.now() };
    if (isRepeated(press, lastPress.current)) return;
    lastPress.current = press;
    onPressCoordinate?.(latitude, press.longitude);
  }

  return (
    <View style={[styles.frame, { backgroundColor: theme.bg }, props.style]}>
      <MapView
        key={attempt}
        ref={map}
        mapStyle={getWorldMaxMapStyleUrl()}
        start={target}
        label="World Max venue map"
        tint={theme.accent}
        onLoad={() => setState("ready")}
        onFailure={fail}
        onMove={onCameraChanged && ((sight) => onCameraChanged(cameraOf(sight)))}
        onPress={onPressCoordinate && place}
      >
        {placed.map((venue, index) => {
          const isSelected = isSameId(selectedVenueId, venue.id);
          // The chosen one keeps its pin: its card stays open.
          if (index >= drawn && !isSelected) return null;
          return (
            <VenuePin
              key={venue.id}
              venue={venue}
              isSelected={isSelected}
              // The first ones are the first to be pressed.
              level={placed.length - (isSelected ? 0 : index + 1)}
              onSelect={onSelectVenue}
            />
          );
        })}
        {draftCoordinate && isValidWorldMapCoordinate(draftCoordinate) && (
          <DraftPin at={draftCoordinate} />
        )}
      </MapView>
      {onPressCoordinate && <MapPlacementHint />}
      <MapAttribution />
      {state === "loading" && <MapLoadingOverlay />}
      {state === "error" && <MapErrorOverlay onRetry={retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { minHeight: 320, borderRadius: radius.l, overflow: "hidden" },
});
