/** Chance from a fixed seed: every start makes the same world. */
export function createRandom(seed: number) {
  let state = seed;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
  const int = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));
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
      return Array.from({ length: Math.min(count, rest.length) }, () => {
        const [taken] = rest.splice(int(0, rest.length - 1), 1);
        return taken as T;
      });
    },
    uuid: () => "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx".replace(/x/g, () => int(0, 15).toString(16)),
  };
}

export type Random = ReturnType<typeof createRandom>;
