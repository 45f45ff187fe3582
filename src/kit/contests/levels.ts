import { clamp } from "@/lib/numbers";

export const lowestLevel = 1;
export const highestLevel = 29;
const usualLevel = 19;

/** The level that an address asks for. "18.5" is 18, and anything but a number is the usual level. */
export function clampLevel(asked: unknown) {
  const level = Number.parseInt(String(asked ?? ""), 10);
  return Number.isNaN(level) ? usualLevel : clamp(level, lowestLevel, highestLevel);
}
