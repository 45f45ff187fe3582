/*
 * Invents the titles and artists of the demo's songs. Names from three sources go into one map by
 * title: the titles that have a Korean translation, the odd ones below, and then as many composed
 * ones as are needed to reach the count. What comes first keeps its title, so the fixed names have
 * to be added before the composed ones.
 */
import { songTitlesKo } from "@/i18n/songTitlesKo";
import type { Random } from "../random.ts";

type Name = { title: string; artist: string };
/**
 * Each string is a list with `|` between its entries, so no entry can contain that character.
 */
type Genre = { artists: string; starts: string; ends: string };

/** Within a genre, any first part fits any second part. */
const genres: Genre[] = [
  {
    artists: "Rollo Marzipan|Nari Bloom|Tiny Limousine|DJ Turnip",
    starts: "Tangerine|Marzipan|Rollerskate|Paprika|Bubblewrap|Cassette|Velcro|Pocket|Confetti",
    ends: "Getaway|Hotline|Detective|Romance|Telegram|Boulevard|Carnival|Alibi|Weekend",
  },
  {
    artists: "Orchestra of Spilled Tea|P. Quillfeather|Ensemble Ravenpaper",
    starts: "Nocturne for|Waltz of|Fugue of|Elegy for|Overture to|Toccata of|March of|Scherzo for",
    ends: "a Broken Compass|the Brass Heron|Seven Lamps|the Salt Queen|the Ninth Clock|Winter Bees|the Blind Cartographer|the Ivory Moth|a Borrowed Crown",
  },
  {
    artists: "GRNDR-9000|Kapitan Volt|Furnace Sisters|UNIT TWELVE-B",
    starts: "GRAVEL|VOLTAGE|OBSIDIAN|SCRAPYARD|TURBINE|COBALT|RIVET|FURNACE|MAGNET",
    ends: "TANTRUM|PROTOCOL|UPRISING|STAMPEDE|VERDICT|MELTDOWN|DIVISION|FRENZY|RITUAL",
  },
  {
    artists: "Moss & Relay|Aerial Cartography|Halfway to Callisto",
    starts: "Letters from|Signals to|Adrift on|Echoes of|Towards|Dreaming of|Farewell to",
    ends: "Lighthouse Nine|an Unnamed Star|the Violet Meridian|Callisto Bay|the Glass Horizon|Yesterday’s Tide|the Quiet Antenna|Satellite Gardens|the Amber Coast",
  },
  {
    artists: "Yeon & the Umbrellas|Mango Curfew|SOOP♥GIRLS|Peachfuzz Academy",
    starts: "Hey,|Oh My|Call Me|Dear|Goodbye,|Wake Up,|Don’t Cry,|Dance with",
    ends: "Pomegranate|Captain Noodle|Sunday Driver|Starlight Taxi|Umbrella Thief|Mister Moustache|Honey Bandit|Professor Cupcake|Lucky Penguin",
  },
  {
    artists: "Los Tejados|Abuela Relámpago|Orquesta Medio Limón",
    starts: "Cumbia|Rumba|Merengue|Bolero|Tango|Samba|Mambo",
    ends: "del Tejado|de la Lluvia Roja|del Ascensor|de los Gatos Negros|del Balcón|de la Estación|del Kiosco|de las Abejas|del Faro Dormido",
  },
  {
    artists: "The Corduroy Six|Brother Barometer|Big Ladle & His Spoons",
    starts:
      "Lamplighter|Sidewalk|Moustache|Elevator|Greasy Spoon|Trombone|Corduroy|Backseat|Doorbell",
    ends: "Shuffle|Strut|Stomp|Boogie|Two-Step|Bounce|Jive|Swing|Rag",
  },
  {
    artists: "Tin Can Cathedral|Barefoot Motorcade|Wolves at the Laundromat",
    starts: "Burning|Rusty|Runaway|Concrete|Howling|Plastic|Barefoot|Crooked|Thirsty",
    ends: "Windmill|Turnpike|Cathedral|Motorcade|Orchard|Scarecrow|Rodeo|Chandelier|Lawnmower",
  },
  {
    artists: "Moon Rabbit Collective|Haneul Ferry|Old Persimmon",
    starts: "Persimmon|Moon Rabbit|Inkstone|Bamboo|Crane|Lotus|Fox Fire|Jade|Heron",
    ends: "Mask Dance|Procession|Pavilion|Ferry|Wedding|Harvest|Monastery|Festival|Letter",
  },
  {
    artists: "Bitmap Badger|soft.zip|Granny Overclock|1UP Bakery",
    starts: "Cartridge|Joystick|Turnip|Low Battery|Pixel|Bonus Stage|Save Point|Sprite|Dungeon",
    ends: "Panic|Bakery|Tea Party|Rescue|Olympics|Labyrinth|Parade|Quest|Vacation",
  },
  {
    artists: "argon/lattice|Ohm Sweet Ohm|Null Harbour",
    starts: "Halogen|Prism|Lattice|Argon|Vector|Isotope|Quartz|Helix|Ferrite",
    ends: "77|404|XIV|3000|//2|Zero|0.5|[B-Side]|Theory",
  },
  {
    artists: "MC Parasol|Night Market Choir|Tall Sugar",
    starts:
      "Laundromat|Night Market|Bus Stop|Corner Store|Rooftop|Dumpling|Playground|Vending Machine",
    ends: "Cypher|Philosophy|Anthem|Diplomacy|Championship|Gospel|Etiquette|Freestyle|Forecast",
  },
];

/** Titles that could break a row, a search or a path. */
const oddTitles: readonly (readonly [title: string, artist: string])[] = [
  [
    "The Extraordinarily Long Voyage of One Small Paper Boat Down a Very Wide River (Extended Harbour Mix)",
    "The Philharmonic Society for Forgotten Weather feat. Everybody Who Happened to Be on Board",
  ],
  ["TYPEWRITERORCHESTRAMACHINEROOMSYMPHONY", "GRNDR-9000"],
  ["달려라 두꺼비", "두부와 친구들"],
  ["우주 떡볶이", "분식집 오케스트라"],
  ["비 오는 날의 자전거", "Yeon & the Umbrellas"],
  ["한강 야간 비행 (feat. 할머니)", "Haneul Ferry"],
  ["Crème Brûlée Breakdown", "Chloé Pâtissière"],
  ["Señorita Relámpago", "Los Tejados"],
  ["Über den Dächern", "Jürgen Großstadt"],
  ["naïve façade", "soft.zip"],
  ["100%", "Null Harbour"],
  ["?", "Who Knows"],
  ["…", "Null Harbour"],
  ["A/B/A/B", "Ohm Sweet Ohm"],
  ["C# & D♭", "P. Quillfeather"],
  ['"Quote" <Unquote>', "UNIT TWELVE-B"],
  ["3:59 AM", "Night Market Choir"],
  ["e^(iπ) + 1 = 0", "argon/lattice"],
  ["★彡", "SOOP♥GIRLS"],
  ["Paper Lantern (Rooftop Mix)", "Nari Bloom"],
];

/**
 * The three parts come from the same genre, so that title and artist suit each other. The first
 * genre alone has 9 starts and 9 ends, which gives 81 titles. The space is added here, so the
 * parts need none at their edges.
 */
function composeName(random: Random): Name {
  const { artists, starts, ends } = random.pick(genres);
  return {
    title: `${random.pick(starts.split("|"))} ${random.pick(ends.split("|"))}`,
    artist: random.pick(artists.split("|")),
  };
}

/** That many songs with unique titles. */
export function createSongNames(random: Random, count: number) {
  // Keyed by title alone: two songs can share an artist but not a title, even if their artists
  // differ.
  const names = new Map<string, Name>();
  // Does nothing for a title that is already there, so its first artist stays.
  const add = (name: Name) => names.has(name.title) || names.set(name.title, name);
  // Only the titles are known here. The artist is taken from a composed name whose own title is
  // dropped, so it can come from any genre.
  for (const [title] of songTitlesKo) add({ title, artist: composeName(random).artist });
  for (const [title, artist] of oddTitles) add({ title, artist });
  // A repeated title leaves the size as it was, and the loop just draws again. The count must
  // therefore stay within what the fixed titles and the genres can supply together. If the fixed
  // titles are enough already, nothing is composed.
  while (names.size < count) add(composeName(random));
  // Mixes the three sources, which would otherwise follow each other in blocks. It also cuts the
  // names down to the count when the fixed titles alone exceed it: with 100 of them and a count of
  // 60, 40 are left out.
  return random.sample([...names.values()], count);
}
