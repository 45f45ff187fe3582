/** An id from the service or from a link. */
export type Id = string | number;

/** Ids come as numbers and as texts. A missing one is nobody's. */
export const isSameId = (one: Id | null | undefined, other: Id | null | undefined) =>
  one != null && one !== "" && String(one) === String(other);

/** Builds a request path and encodes the values in it: path`/api/auth/user/${userId}/stats`. */
export function path(fixed: TemplateStringsArray, ...values: (Id | boolean)[]) {
  const address = String.raw({ raw: fixed }, ...values.map(encodeURIComponent));
  // Dots aren't encoded, and ".." would lead to another endpoint.
  if (/\/\.\.?(\/|$)/.test(address.split("?")[0] ?? "")) {
    throw new Error(`Not an id: ${values.join(", ")}`);
  }
  return address;
}

/**
 * Appends the query parameters, form-encoded (a space becomes "+"), without null and undefined. Use `ifSet`,
 * `ifNotEmpty` or `ifNumber` to omit more.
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

/** Omits an empty text, zero and false. */
export const ifSet = <T>(value: T) => value || undefined;

/** Omits an empty text, but not zero. */
export const ifNotEmpty = <T>(value: T) => (value === "" ? undefined : value);

/** Omits everything but numbers. */
export const ifNumber = (value: unknown) => (typeof value === "number" ? value : undefined);

/** Sends a flag as "1", or omits it. */
export const oneIf = (flag: unknown) => (flag ? 1 : undefined);
