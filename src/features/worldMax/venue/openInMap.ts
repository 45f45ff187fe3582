import type { WorldMaxPlace } from "@/api/records/worldMax";
import { browser } from "@/platform/browser";

/** Hands the place to whichever map app the phone has. */
export function openInMap({ latitude, longitude, name }: WorldMaxPlace) {
  const point = `${latitude},${longitude}`;
  const url = `geo:${point}?q=${point}(${encodeURIComponent(name)})`;
  void browser.openOutside(url).catch(() => undefined);
}
