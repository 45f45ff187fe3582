import type { Plays } from "./plays.ts";
import type { World } from "./world.ts";

const madeOnce = <Source, T extends object>(
  keyOf: (source: Source) => object,
  create: (source: Source) => T,
) => {
  const made = new WeakMap<object, T>();
  return (source: Source) => {
    const known = made.get(keyOf(source)) ?? create(source);
    made.set(keyOf(source), known);
    return known;
  };
};

const areas: ((world: World) => object)[] = [];

/** Creates whatever nobody has asked for yet. Needed before an account goes that the seeded data names. */
export const createAll = (world: World) => {
  for (const areaOf of areas) areaOf(world);
};

/**
 * State of a single area: created on first use, gone after a reset.
 *
 *     export const duelsOf = kept((world): Duel[] => []);
 */
export function kept<T extends object>(create: (world: World) => T) {
  const areaOf = madeOnce((world: World) => world, create);
  areas.push(areaOf);
  return areaOf;
}

/** Computes something from plays, again whenever they change: `clearsOf(world.plays)`. */
export const fromPlays = <T extends object>(create: (plays: Plays) => T) =>
  madeOnce((plays: Plays) => plays.all, create);
