/** The value if it is a record. What comes from outside may as well be a number or a list. */
export const asRecord = <T extends object>(value: T | null | undefined) =>
  typeof value === "object" && value !== null && !Array.isArray(value) ? value : null;

/** The records of a list; whatever else is in it is left out. */
export const recordsIn = <T extends object>(list: readonly T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter(asRecord) : [];

/** The same for texts. */
export const textsIn = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((entry) => typeof entry === "string") : [];

/** An answer that has to be a list. Without one the read has failed, whatever its status says. */
export function listFrom<T extends object>(answer: readonly T[] | null | undefined): T[] {
  // The screens have their own words for it.
  if (!Array.isArray(answer)) throw new Error();
  return recordsIn(answer);
}

/** An answer that has to be a record. */
export function recordFrom<T extends object>(answer: T | null | undefined): T {
  const record = asRecord(answer);
  if (!record) throw new Error();
  return record;
}

/**
 * The answer for one thing that was asked for by its id. A record without one is something else: its page would be made
 * up of defaults, with buttons that act on nothing.
 */
export function itemFrom<T extends { id?: unknown }>(answer: T | null | undefined): T {
  const item = recordFrom(answer);
  if (!item.id) throw new Error();
  return item;
}
