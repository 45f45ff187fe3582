/** A number that the service sends as itself or as text, with its decimals; 0 where there is none. */
export function readNumber(value: unknown) {
  const number = typeof value === "string" ? Number(value) : value;
  return typeof number === "number" && Number.isFinite(number) ? number : 0;
}
