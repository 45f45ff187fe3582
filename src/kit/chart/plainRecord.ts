const isNested = (value: unknown) => typeof value === "object" && value !== null;

/**
 * A record of texts, numbers and flags, without the fields that hold a record or a list instead: drawing one of those
 * would throw. A clean record comes back as it is.
 */
export function plainRecord<T extends object>(record: T): T {
  if (!Object.values(record).some(isNested)) return record;
  return Object.fromEntries(Object.entries(record).filter(([, value]) => !isNested(value))) as T;
}
