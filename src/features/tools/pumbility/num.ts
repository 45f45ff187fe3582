import { fmtNum } from "@/lib/figures";

export const num = (value: unknown, decimals = 2) => fmtNum(value, decimals);

/** The result as it would be if the game rounded it. */
export const roundedUp = (raw: number | null | undefined) =>
  num(Math.round((raw ?? Number.NaN) * 100) / 100);

/** The scores of a grade: up to the one before the next grade begins. */
export const scoreRange = (from: unknown, next: number | null | undefined) =>
  fmtNum(from) + (next ? ` – ${fmtNum(next - 1)}` : "+");
