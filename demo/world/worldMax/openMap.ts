/*
 * Imitates the place search of an outside map. The places are made once, from every other city,
 * and `searchOpenMap` filters them by their display text.
 */
import type { WorldMaxPlaceResult } from "@/api/records/worldMax";
import { cities } from "./cities.ts";

const names = ["Starlight Arcade", "Bridge Street Games", "Token House", "Second Floor Arcade"];

/**
 * The `index` in `map` counts only the cities that are left. The third of them is Tokyo, which
 * gets no address: "Token House, Tokyo, Japan".
 */
const places = cities
  .filter((_, index) => index % 2 === 0)
  .map(({ city, country, code, latitude, longitude }, index): WorldMaxPlaceResult => {
    const name = names[index % names.length] as string;
    // Some places are only a name on the map.
    const address = index % 7 === 2 ? "" : `${index + 3} Example Street`;
    return {
      provider: "openmap",
      provider_place_id: 7_000 + index,
      provider_token: `place-${index}`,
      provider_url: `https://openmap.example/place/${7_000 + index}`,
      provider_snapshot: { kind: "amusement_arcade" },
      name,
      display_name: [name, address, city, country].filter(Boolean).join(", "),
      address,
      city,
      country,
      country_code: code.toLowerCase(),
      latitude: latitude + 0.004,
      longitude: longitude - 0.006,
    };
  });

/** Places with all of these words in their name or address. */
export function searchOpenMap(text: string) {
  // An empty text gives one empty word, which is in everything, so the first eight places come
  // back. For the same reason a trailing comma changes nothing.
  const words = text.toLowerCase().split(/[\s,]+/);
  return places
    .filter(({ display_name }) => words.every((word) => display_name.toLowerCase().includes(word)))
    .slice(0, 8);
}
