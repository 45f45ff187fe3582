import { clamp } from "@/lib/numbers";

export const slideHeight = (width: number) => Math.round(clamp(0.56 * width, 180, 260));

/** One past the last is the first, one before the first is the last. */
export const wrapIndex = (index: number, count: number) => ((index % count) + count) % count;
