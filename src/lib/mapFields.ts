/**
 * Rebuilds an object under the same keys, with `by` making each value.
 */
export const mapFields = <Result>(fields: object, by: (value: never, field: string) => Result) =>
  Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [field, by(value as never, field)]),
  );
