export const clamp = (value: number, low: number, high: number) =>
  Math.min(high, Math.max(low, value));

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** The whole number at the start of a text, as the service's mixed fields need it; 0 where there is none. */
export function readWhole(value: unknown) {
  const number = Number.parseInt(String(value ?? ""), 10);
  return Number.isNaN(number) ? 0 : number;
}

/** A number that the service sends as itself or as text, with its decimals; 0 where there is none. */
export function readNumber(value: unknown) {
  const number = typeof value === "string" ? Number(value) : value;
  return typeof number === "number" && Number.isFinite(number) ? number : 0;
}
