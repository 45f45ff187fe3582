// Looked up once: a world takes a hundred thousand draws, and tests create many worlds.
const { floor, imul } = Math;

export const hash = (text: string) =>
  [...text].reduce((sum, letter) => (imul(sum, 31) + letter.charCodeAt(0)) >>> 0, 7);

/** Random numbers from a fixed seed, such as the name of what they are for, so that every start creates the same world. */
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
    /** At least 0 and less than 1. */
    next,
    /** An integer, both ends included. */
    int,
    pick,
    chance: (share: number) => next() < share,
    /** Distinct elements in random order. */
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

/** Picks from groups that take turns: one of each, then another of each, until there are enough. */
export function takeTurns<T>(random: Random, groups: readonly (readonly T[])[], count: number) {
  const drawn = groups.map((group) => random.sample(group, count));
  return Array.from({ length: count }, (_, turn) => drawn.flatMap((group) => group[turn] ?? []))
    .flat()
    .slice(0, count);
}
