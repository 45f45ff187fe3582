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
