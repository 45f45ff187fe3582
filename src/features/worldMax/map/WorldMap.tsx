import type { StyleProp, ViewStyle } from "react-native";
import type { Id } from "@/api/address";

export type Coordinate = { latitude: number; longitude: number };

/** A venue to pin. */
export type WorldMapMarker = Coordinate & {
  id: Id;
  name: string;
  installationCount: number;
  currentVersion?: string;
};

/** What the map shows after a move. */
export type WorldMapCamera = Coordinate & {
  zoom: number;
  bearing: number;
  pitch: number;
  bounds: { northEast: Coordinate; southWest: Coordinate };
};

type WorldMapProps = {
  venues: readonly WorldMapMarker[];
  selectedVenueId: Id | null;
  onSelectVenue: (id: Id) => void;
  onCameraChanged?: (camera: WorldMapCamera) => void;
  /** Where to look, in place of the pins. */
  initialCoordinates?: Coordinate & { zoom?: number };
  /** For maps on which a tap places something. */
  onPressCoordinate?: (latitude: number, longitude: number) => void;
  draftCoordinate?: Coordinate;
  style?: StyleProp<ViewStyle>;
};

export const WorldMap = (_: WorldMapProps) => null;
