import { fmtNum } from "./figures";

/** As the service sends counts: a number, or one as text. What is missing or no number counts as 0. */
type Count = number | string | null | undefined;

const read = (value: Count) => Number(value) || 0;

/** Steps, calories and the like in little room: 999, 1.2k, 123k, 2m. */
export function compactNumber(value: Count) {
  const number = read(value);
  if (Math.abs(number) < 1000) return String(Math.round(number));
  if (Math.abs(number) >= 1_000_000) return `${Math.round(number / 100_000) / 10}m`;
  return number >= 100_000 ? `${Math.round(number / 1000)}k` : `${Math.round(number / 100) / 10}k`;
}

/** The start of a text. One that ends in half an emoji would be refused by the service. */
export const cutText = (text: string, length: number) =>
  text.length > length ? text.slice(0, length).replace(/\u200D?[\uD800-\uDBFF]?$/, "") : text;

/** A score in little room: "988k". */
export const inThousands = (score: number) => `${Math.round(score / 1_000)}k`;

/** A change of PUMBILITY, with its sign. */
export function pumbilityLabel(value: Count) {
  const number = read(value);
  const rounded = Math.abs(number) < 10 ? Math.round(number * 10) / 10 : Math.round(number);
  return rounded > 0 ? `+${fmtNum(rounded)}` : String(rounded);
}

/** "1 play", "2 plays". */
export function plural(count: Count, one: string, many = `${one}s`) {
  const number = read(count);
  return `${number} ${Math.abs(number) === 1 ? one : many}`;
}

/** What to call each of several things: by its name, and with its mark where another one has the same name. */
export function tellApart<Item>(
  items: readonly Item[],
  nameOf: (item: Item) => string,
  markOf: (item: Item) => string,
) {
  const names = items.map(nameOf);
  return (item: Item) => {
    const name = nameOf(item);
    return names.indexOf(name) === names.lastIndexOf(name) ? name : `${name} ${markOf(item)}`;
  };
}
