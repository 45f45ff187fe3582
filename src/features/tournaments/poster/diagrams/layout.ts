/** Where things stand in the diagrams, from how many there are. */
export type Point = { x: number; y: number };

/** Evenly around a circle, clockwise from the top. */
export const ringOf = (count: number): Point[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI;
    return { x: 120 + 92 * Math.sin(angle), y: 120 - 92 * Math.cos(angle) };
  });

/** Everybody with everybody else, once. */
export const pairsOf = <T>(all: readonly T[]): [T, T][] =>
  all.flatMap((one, index) => all.slice(index + 1).map((other): [T, T] => [one, other]));

/** The rungs of a ladder from its top, which is the final. */
export function ladderOf(playerCount: number) {
  const count = Math.min(7, Math.max(4, playerCount));
  const rungs = Array.from({ length: count }, (_, index) => ({
    y: 24 + 42 * index,
    number: count - index,
  }));
  return { height: 42 * (count - 1) + 70, rungs };
}

/** Each place halfway between two of the column before. */
const nextColumn = (column: readonly Point[], x: number): Point[] =>
  column.flatMap(({ y }, index) => {
    const below = column[index + 1];
    return index % 2 === 0 && below ? [{ x, y: (y + below.y) / 2 }] : [];
  });

/** A bracket of eight: its entries, and the winners of each round. */
export function bracketColumns() {
  const entries = Array.from({ length: 8 }, (_, index) => ({ x: 30, y: 18 + 28 * index }));
  const quarters = nextColumn(entries, 110);
  const halves = nextColumn(quarters, 180);
  return [entries, quarters, halves, nextColumn(halves, 240)] as const;
}

const lowestRow = 184;

/** Fills the pools one after the other. `player` is the place in the roster, `slot` counts from 1 in each pool. */
export function poolsOf(playerCount: number, poolCount: number) {
  const count = Math.min(4, Math.max(1, poolCount));
  const width = 240 / count;
  const size = Math.ceil(playerCount / count) || 4;
  const slots = Array.from({ length: size }, (_, row) => ({ row, y: 50 + 30 * row }));
  return Array.from("ABCD".slice(0, count), (letter, pool) => ({
    letter,
    x: width * (pool + 0.5),
    width: width - 12,
    slots: slots
      .filter(({ y }) => y <= lowestRow)
      .map(({ row, y }) => ({ y, player: pool * size + row, slot: row + 1 })),
  }));
}
