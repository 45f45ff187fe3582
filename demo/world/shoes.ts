/*
 * Builds a shoe catalogue, hands out pairs from it to the players and keeps count of the songs
 * danced in them. The order in which the models are drawn is their popularity, which decides how
 * many players wear them. Pairs live in one shared array, while `current` holds at most one pair
 * for each owner. Arriving plays are counted for that pair, so `wear`, `retire` and `remove` have
 * to keep the two in step.
 */
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { createRandom } from "./random.ts";
import { day } from "./time.ts";

/** A catalogue entry. Its colours must be known to `pictures/shoes.ts`. */
export type CatalogShoe = {
  id: number;
  catalogId: number;
  make: string;
  model: string;
  colorway: string;
  image: string;
  /** Of all colourways, the one that stands for its model. */
  isDisplay: boolean;
};

type NewPair = Pick<CatalogShoe, "make" | "model" | "colorway"> & {
  image?: string;
  catalogId?: number;
};

export type Pair = NewPair & {
  id: number;
  owner: Account;
  songs: number;
  retiredAt?: number;
};

/**
 * A make comes back in a second row when some of its models have another shape, since the shape is
 * part of the picture's path.
 */
const models: readonly (readonly [shape: string, make: string, ...models: string[]])[] = [
  ["runner", "Nike", "Pegasus 40", "Free RN 2018", "Free RN 5.0"],
  ["court", "Adidas", "Samba", "Gazelle"],
  ["runner", "New Balance", "574", "1080"],
  ["runner", "Kestrel", "Glide 3", "Glide 4", "Feather", "Tempo"],
  ["court", "Halden", "Court Classic", "Gum Sole", "Slip-On"],
  ["high", "Halden", "High Court"],
  ["runner", "Moonstep", "Orbit", "Orbit Wide", "Low Tide", "Zero"],
  ["high", "Moonstep", "Apollo"],
  ["court", "Tern & Tide", "Harbour", "Pier 9", "Ferry"],
  ["high", "Tern & Tide", "Lighthouse"],
  ["runner", "Brightwater Orthopaedic Footwear", "Featherweight Indoor Trainer, Extra Wide"],
  ["court", "Oxbow", "Plain", "Plain Canvas", "Saturday"],
];

/**
 * Split at the spaces, so a colourway can't contain one. Its slash becomes a dash in the picture's
 * path, as in `runner-Black-White.svg`.
 */
const colorways =
  "Black/White White/Black White/Gum Volt/Black Navy/Sand Coral/White Mint/White Plum/Sky Sky/Navy Sand/Gum Crimson/Black Grey/Volt Black/Crimson White";

/** How many models players have. The others are only in the catalogue. */
const worn = 23;
/** From half of the players for the most popular model down to three. */
const wearers = (rank: number) => Math.ceil(21 / (rank + 1) ** 0.7);

/** The same for all colourways of a model, whatever the case. */
export const modelKey = ({ make, model }: Pick<NewPair, "make" | "model">) =>
  `${make} ${model}`.toLowerCase();

/** The shoe catalogue and everybody's pairs. */
export const shoesOf = kept(({ regulars, byName, start, plays }) => {
  const random = createRandom("footwear");
  const nextId = createIds("catalogue row");
  const nextCatalogId = createIds("catalogue shoe");
  const nextPair = createIds("pair of shoes");
  const nextModel = createIds("shoe model");

  const kinds = models.flatMap(([shape, make, ...names]) =>
    names.map((model) => ({ shape, make, model })),
  );
  // The place in the drawn order is the rank. Of the 28 models, the first 24 get three colourways
  // and the last four get two, which makes 80 rows.
  const catalog = random.sample(kinds, kinds.length).map(({ shape, make, model }, rank) =>
    random.sample(colorways.split(" "), rank < 24 ? 3 : 2).map(
      (colorway, place): CatalogShoe => ({
        id: nextId(),
        catalogId: nextCatalogId(),
        make,
        model,
        colorway,
        image: `/pictures/shoe/${shape}-${colorway.replace("/", "-")}.svg`,
        isDisplay: !place,
      }),
    ),
  );

  const pairs: Pair[] = [];
  const current = new Map<Account, Pair>();
  const modelIds = new Map<string, number>();

  // Pairs whose make and model differ only in case share a model id, which is given out with the
  // first of them. A new current pair takes the place of the owner's last one, which stays in
  // `pairs` without being retired.
  function add(owner: Account, shoe: NewPair, isCurrent: boolean, songs = 0) {
    const { make, model, colorway, image, catalogId } = shoe;
    const pair: Pair = { id: nextPair(), owner, make, model, colorway, image, catalogId, songs };
    pairs.push(pair);
    if (!modelIds.has(modelKey(shoe))) modelIds.set(modelKey(shoe), nextModel());
    if (isCurrent) current.set(owner, pair);
    return pair;
  }

  for (const [rank, colours] of catalog.slice(0, worn).entries()) {
    // Rank 0 has 21 wearers, rank 1 has 13 and rank 22 has 3.
    for (const owner of random.sample(regulars, wearers(rank))) {
      for (const shoe of random.sample(colours, random.chance(0.2) ? 2 : 1)) {
        // The admin gets no current pair here or below, so their plays count for no shoe until
        // they wear one.
        const isCurrent = owner.username !== "admin" && random.chance(0.5);
        const pair = add(owner, shoe, isCurrent, random.int(0, 400));
        if (!isCurrent && random.chance(0.3)) pair.retiredAt = start - random.int(5, 300) * day;
      }
    }
  }
  // The collector among the players, with a long cabinet.
  const admin = byName("admin") as Account;
  // One pair of each of the 21 most popular models. Ranks 0, 3, 6 and so on up to 18 are retired,
  // seven in all.
  for (const [rank, [shoe]] of catalog.slice(0, 21).entries()) {
    const pair = add(admin, shoe as CatalogShoe, false, random.int(0, 400));
    if (rank % 3 === 0) pair.retiredAt = start - random.int(5, 900) * day;
  }
  const mina = byName("mina") as Account;
  add(mina, catalog[4]?.[1] as CatalogShoe, false, 1_388).retiredAt = start - 120 * day;
  // Comes after the random pairs, so that this one is current whatever was drawn for her before.
  add(mina, catalog[0]?.[0] as CatalogShoe, true, 612);
  // Typed by hand, so without a picture.
  add(mina, { make: "Grandma", model: "House slippers", colorway: "" }, false, 3);

  plays.onArrival((arrival) => {
    // Songs go to the pair that is current when the plays arrive. Without one, they are counted
    // nowhere.
    const pair = current.get(arrival.player);
    if (pair) pair.songs += arrival.plays.length;
  });

  return {
    catalog: catalog.flat(),
    nextId,
    nextCatalogId,
    /** Latest last. */
    pairs,
    currentOf: (owner: Account) => current.get(owner),
    add,
    /** Also brings back a retired pair. */
    wear(pair: Pair) {
      pair.retiredAt = undefined;
      current.set(pair.owner, pair);
    },
    retire(pair: Pair) {
      pair.retiredAt = Date.now();
      // Another pair may be current by now, and that one has to stay.
      if (current.get(pair.owner) === pair) current.delete(pair.owner);
    },
    remove(pair: Pair) {
      pairs.splice(pairs.indexOf(pair), 1);
      if (current.get(pair.owner) === pair) current.delete(pair.owner);
    },
    /** Pairs by model id. */
    byModel: () => Map.groupBy(pairs, (pair) => modelIds.get(modelKey(pair)) as number),
  };
});
