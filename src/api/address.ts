/** An id as the service gave it, or as a link brought it. */
export type Id = string | number;

/**
 * Builds the path of a request; every value put into it is encoded:
 * path`/api/auth/user/${userId}/stats`.
 */
export function path(fixed: TemplateStringsArray, ...values: (Id | boolean)[]) {
  const address = String.raw({ raw: fixed }, ...values.map(encodeURIComponent));
  // Encoding leaves dots alone, and the HTTP layer would shorten the path by them.
  if (/\/\.\.?(\/|$)/.test(address.split("?")[0] ?? "")) {
    throw new Error(`Not an id: ${values.join(", ")}`);
  }
  return address;
}

/**
 * Adds the query values that are there, form-encoded (a space becomes "+"), in their order.
 * `ifSet`, `ifNotEmpty` and `ifNumber` say which values an endpoint leaves out beyond that.
 */
export function withQuery(
  address: string,
  values: Record<string, string | number | boolean | null | undefined>,
) {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(values)) {
    if (value !== undefined && value !== null) query.append(name, String(value));
  }
  const text = query.toString();
  return text ? `${address}?${text}` : address;
}

/** Leaves out the empty text, zero and false. */
export const ifSet = <T>(value: T) => value || undefined;

/** Leaves out the empty text, but sends a zero. */
export const ifNotEmpty = <T>(value: T) => (value === "" ? undefined : value);

/** Leaves out everything but numbers. */
export const ifNumber = (value: unknown) => (typeof value === "number" ? value : undefined);

/** A flag that goes out as "1", or not at all. */
export const oneIf = (flag: unknown) => (flag ? 1 : undefined);
