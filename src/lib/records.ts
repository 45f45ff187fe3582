/** The value if it is a record. What comes from outside may as well be a number or a list. */
export const asRecord = <T extends object>(value: T | null | undefined) =>
  typeof value === "object" && value !== null && !Array.isArray(value) ? value : null;

/** The records of a list; whatever else is in it is left out. */
export const recordsIn = <T extends object>(list: readonly T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter(asRecord) : [];
