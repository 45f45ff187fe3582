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

/**
 * State of a single area: created on first use, gone after a reset.
 *
 *     export const duelsOf = kept((world): Duel[] => []);
 */
export const kept = <T extends object>(create: (world: World) => T) =>
  madeOnce((world: World) => world, create);

/** Computes something from plays, again whenever they change: `weeksOf(world.plays)`. */
export const fromPlays = <T extends object>(create: (plays: Plays) => T) =>
  madeOnce((plays: Plays) => plays.all, create);
