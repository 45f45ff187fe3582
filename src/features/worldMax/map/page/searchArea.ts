/*
 * Turns the camera's bounds into west, south, east, north, or null when they span no usable area.
 */
import type { SearchArea } from "../../queries";
import { normalizeLongitude } from "../view/config";
import type { WorldMapCamera } from "../view/types";

const withinPoles = (latitude: number) => Math.min(90, Math.max(-90, latitude));

/** What the map shows, as an area to search. */
export function boundsFromCamera(camera: Partial<WorldMapCamera> | undefined): SearchArea | null {
  if (!camera?.bounds) return null;
  const { southWest, northEast } = camera.bounds;
  const west = southWest.longitude;
  const east = northEast.longitude;
  const south = withinPoles(southWest.latitude);
  const north = withinPoles(northEast.latitude);
  if (![west, south, east, north].every(Number.isFinite) || south >= north) return null;
  // A full turn must skip the normalizing: -260 to 99.9 would shrink to 100 to 99.9. Across the
  // 180° meridian, west ends up greater than east.
  return east - west >= 359.9
    ? [-180, south, 180, north]
    : [normalizeLongitude(west), south, normalizeLongitude(east), north];
}
