import type { MapBounds, MapPosition, MapTarget } from "@/platform/mapParts";
import { WEB_ORIGIN } from "@/settings";
import type { Coordinate, WorldMapMarker } from "./types";

/** Dark, and free to use without a key. `MapAttribution` names those who made it. */
export const DEFAULT_WORLD_MAX_MAP_STYLE_URL = "https://tiles.openfreemap.org/styles/dark";

/** The preview must do without the internet. */
export const getWorldMaxMapStyleUrl = () =>
  process.env.EXPO_OS === "web"
    ? `${WEB_ORIGIN}/api/preview/map-style`
    : DEFAULT_WORLD_MAX_MAP_STYLE_URL;

/** Where the map's projection ends. */
const maxLatitude = 85;
const maxLongitude = 180;
const pointZoom = 12;
/** In degrees: venues next to each other are still seen with their streets. */
const smallestSpan = 0.018;

/** What the map shows while there is nothing to look at. The camera never moves there by itself. */
export const worldView: MapTarget = { center: [0, 22], zoom: 1.45 };

const isWithin = (value: unknown, limit: number) =>
  typeof value === "number" && Math.abs(value) <= limit;

export const isValidWorldMapCoordinate = ({ latitude, longitude }: Coordinate) =>
  isWithin(latitude, maxLatitude) && isWithin(longitude, maxLongitude);

export const positionOf = ({ latitude, longitude }: Coordinate): MapPosition => [
  longitude,
  latitude,
];

/** From -180 up to, but not including, 180. A map that was turned around the world reports others. */
export const normalizeLongitude = (longitude: number) =>
  ((((longitude + 180) % 360) + 360) % 360) - 180;

function spanOf(values: readonly number[], limit: number) {
  const from = Math.min(...values);
  const to = Math.max(...values);
  if (to - from >= smallestSpan) return [from, to] as const;
  const middle = (from + to) / 2;
  const half = smallestSpan / 2;
  return [Math.max(-limit, middle - half), Math.min(limit, middle + half)] as const;
}

function paddedBounds(coordinates: readonly Coordinate[]): MapBounds {
  const longitudes = coordinates.map(({ longitude }) => longitude);
  const latitudes = coordinates.map(({ latitude }) => latitude);
  const [west, east] = spanOf(longitudes, maxLongitude);
  const [south, north] = spanOf(latitudes, maxLatitude);
  return [west, south, east, north];
}

/** Where to look: at the given point, else at the venues, else at the pin that is being placed. */
export function getWorldMapInitialTarget(
  venues: readonly Coordinate[],
  given?: Coordinate & { zoom?: number | null },
  draft?: Coordinate,
): MapTarget {
  if (given && isValidWorldMapCoordinate(given)) {
    return { center: positionOf(given), zoom: given.zoom ?? pointZoom };
  }
  const placed = venues.filter(isValidWorldMapCoordinate);
  if (placed.length > 1) return { bounds: paddedBounds(placed) };
  const point = placed[0] ?? draft;
  return point && isValidWorldMapCoordinate(point)
    ? { center: positionOf(point), zoom: pointZoom }
    : worldView;
}

const wholeCount = (count: unknown) => Math.max(0, Math.floor(Number(count) || 0));

export function formatInstallationCount(count: unknown) {
  const whole = wholeCount(count);
  return whole > 99 ? "99+" : String(whole);
}

export function getVenueMarkerAccessibilityLabel(venue: WorldMapMarker, isSelected: boolean) {
  const count = wholeCount(venue.installationCount);
  return [
    `${venue.name || "Unnamed place"}.`,
    `${count} ${count === 1 ? "installation" : "installations"}.`,
    venue.currentVersion
      ? `Current version: ${venue.currentVersion}.`
      : "Current version not listed.",
    ...(isSelected ? ["Selected."] : []),
  ].join(" ");
}
