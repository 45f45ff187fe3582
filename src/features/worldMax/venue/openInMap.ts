import type { WorldMaxPlace } from "@/api/records/worldMax";
import { browser } from "@/platform/browser";
import { addressLine } from "../labels";

/** Hands the place to whichever map app the phone has. Without coordinates, that looks for the address. */
export function openInMap({ latitude, longitude, name, ...place }: WorldMaxPlace) {
  const point = `${latitude},${longitude}`;
  const address = addressLine(name, place.address, place.city, place.country);
  const url =
    latitude == null || longitude == null
      ? `geo:0,0?q=${encodeURIComponent(address)}`
      : `geo:${point}?q=${point}(${encodeURIComponent(name)})`;
  void browser.openOutside(url).catch(() => undefined);
}
