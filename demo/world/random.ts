// Looked up once: a world takes a hundred thousand draws, and the tests make many worlds.
const { floor, imul } = Math;

/** A number that is always the same for the same text. */
export const hash = (text: string) =>
  [...text].reduce((sum, letter) => (imul(sum, 31) + letter.charCodeAt(0)) >>> 0, 7);

/** Chance from a fixed seed, such as the name of what it decides: every start makes the same world. */
export function createRandom(seed: number | string) {
  let state = typeof seed === "string" ? hash(seed) : seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = imul(state ^ (state >>> 15), 1 | state);
    t = (t + imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
  const int = (low: number, high: number) => low + floor(next() * (high - low + 1));
  const pick = <T>(list: readonly T[]) => list[int(0, list.length - 1)] as T;
  return {
    /** From 0 up to, but never, 1. */
    next,
    /** A whole number, both ends included. */
    int,
    pick,
    chance: (share: number) => next() < share,
    /** Some different ones of a list, in a new order. */
    sample<T>(list: readonly T[], count: number) {
      const rest = [...list];
      return Array.from(
        { length: Math.min(count, rest.length) },
        () => rest.splice(int(0, rest.length - 1), 1)[0] as T,
      );
    },
    uuid: () => "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx".replace(/x/g, () => int(0, 15).toString(16)),
  };
}

export type Random = ReturnType<typeof createRandom>;
