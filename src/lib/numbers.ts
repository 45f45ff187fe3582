export const clamp = (value: number, low: number, high: number) =>
  Math.min(high, Math.max(low, value));

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** The whole number at the start of a text, as the service's mixed fields need it; 0 where there is none. */
export function readWhole(value: unknown) {
  const number = Number.parseInt(String(value ?? ""), 10);
  return Number.isNaN(number) ? 0 : number;
}

/** A number that the service sends as itself or as text, with its decimals; nothing where there is none. */
export function findNumber(value: unknown) {
  const number = typeof value === "string" && value.trim() ? Number(value) : value;
  return typeof number === "number" && Number.isFinite(number) ? number : undefined;
}

/** The same for counts and scores: 0 where there is none. */
export const readNumber = (value: unknown) => findNumber(value) ?? 0;
