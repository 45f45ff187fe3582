/*
 * Makes up ordinary venues from a fixed seed. `makeVenues` draws the names first, then for each
 * name a place, a website and the machines, all from one `Random`. Each draw moves that sequence
 * on, so adding, removing or reordering one changes whatever is drawn after it. `placeIn` also
 * serves the special venues, which pass no `Random` and get a bare place at the exact position of
 * the city.
 */
import type { MachineSetup, VenuePlace } from "@/api/groups/worldMax";
import { createRandom, type Random } from "../random.ts";
import { versions } from "./catalogue.ts";
import { type City, cities, cityNamed } from "./cities.ts";

export type Place = VenuePlace & { phone: string };

/**
 * With the seven kinds below, these 40 words give 280 different names. `makeVenues` can't name
 * more venues than that; the map asks for 249.
 */
const words =
  "Neon Lucky Comet Orbit Tiger Velvet Copper Lantern Harbour Pixel Moonlight Paper Thunder Golden Jade Silver Marble Rocket Sunset Cherry Cobalt Domino Echo Falcon Ginger Indigo Juniper Kite Lotus Mango Nova Otter Pepper Quartz Ruby Saffron Tango Umbra Violet Willow".split(
    " ",
  );
const kinds = [
  "Arcade",
  "Game Hall",
  "Amusements",
  "Play Centre",
  "Coin Palace",
  "Game Corner",
  "Fun House",
];
const streets = [
  "Station Road",
  "Market Street",
  "Harbour Lane",
  "Museum Square",
  "Garden Street",
  "Canal Walk",
  "Theatre Row",
  "Bridge Street",
];

/**
 * Empty texts are choices as well: two of these five leave a venue without a description.
 */
const stories = [
  "Two floors, and the machines are right at the top of the stairs. On weekends the locals queue with coins on the bezel.",
  "Quiet on weekday mornings. The staff play, too, and clean the pads every evening.",
  "Inside the shopping centre, next to the cinema. Loud enough to hear the music, most of the time.",
  "",
  "",
];
const hours = [
  "Mon–Thu 12:00–22:00\nFri–Sun 10:00–24:00",
  "Every day 10:00–23:00",
  "Open as long as the shopping centre: 10:00–21:00",
  "",
];
const access = [
  "Cards only, sold at the counter. No entry fee.",
  "Coins. The machine by the door changes notes.",
  "Under 16 only with an adult after 20:00.",
  "",
];
const notes = ["", "", "", "Left pad replaced this spring.", "Second player’s bar is loose."];

/** Newer versions stand in more places. */
const common = ["phoenix-2", "phoenix-2", "phoenix-2", "phoenix-2", "phoenix", "phoenix"];
/**
 * Whatever isn't in `common`, which is seven of the nine versions. A new version in the catalogue
 * lands here unless it is also added above.
 */
const older = versions.map(({ code }) => code).filter((code) => !common.includes(code));

/**
 * Gives one to three machines. Only the first can be offline, because `index ||` settles the
 * status of the others without a draw. About half of the machines get Phoenix 2: 0.75 × 4/6.
 */
function setupsIn(random: Random, { price }: City): MachineSetup[] {
  const count = random.pick([1, 1, 1, 2, 2, 3]);
  return Array.from({ length: count }, (_, index) => ({
    game_version_code: random.chance(0.75) ? random.pick(common) : random.pick(older),
    cabinet_code: random.pick(["LX", "LX", "TX", "CX", "FX", "SX", "GX", "DX", "HOME"]),
    status: index || random.chance(0.85) ? "active" : "temporarily_offline",
    quantity: random.pick([1, 1, 1, 2, 2, 4]),
    price_per_credit: random.chance(0.8) ? price : "",
    notes: random.pick(notes),
  }));
}

export type MadeVenue = { place: Place; setups: MachineSetup[] };

/** Somewhere in the city, or exactly there. */
export function placeIn(name: string, city: City, random?: Random): Place {
  // Moves a coordinate by up to 0.045 degrees either way, about 5 km in latitude, and rounds it to
  // five decimals. For Seoul, a draw of 0.9 turns 37.556 into 37.592.
  const near = (degrees: number) =>
    random ? Math.round((degrees + (random.next() - 0.5) * 0.09) * 1e5) / 1e5 : degrees;
  return {
    name,
    address: random ? `${random.int(1, 240)} ${random.pick(streets)}` : "",
    city: city.city,
    country: city.country,
    country_code: city.code,
    latitude: near(city.latitude),
    longitude: near(city.longitude),
    description: random?.pick(stories) ?? "",
    website: "",
    phone: "",
    opening_hours: random?.pick(hours) ?? "",
    access_notes: random?.pick(access) ?? "",
  };
}

/** Ordinary venues all over the world: one city has very many. */
export function makeVenues(count: number): MadeVenue[] {
  const random = createRandom("world max");
  const names = random.sample(
    words.flatMap((word) => kinds.map((kind) => `${word} ${kind}`)),
    count,
  );
  const crowded = cityNamed("Seoul");
  return names.map((name, index) => {
    // Positions 0, 9, 18 and so on are in Seoul. The others go through the cities in turn,
    // starting over after the 85th.
    const city = index % 9 ? (cities[index % cities.length] as City) : crowded;
    const place = placeIn(name, city, random);
    // Characters other than letters, digits and underscores become dashes: Neon Game Hall turns
    // into neon-game-hall.
    const site = `https://${name.toLowerCase().replace(/\W/g, "-")}.example`;
    return {
      place: { ...place, website: random.chance(0.5) ? site : "" },
      setups: setupsIn(random, city),
    };
  });
}
