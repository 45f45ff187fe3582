import { setTimeout } from "node:timers/promises";

/** How many seconds here stand for one of the real service. Tests set it to 0. */
export const pace = { factor: Number(process.env.PACE || 1) };

/** Waits, for endpoints that take a while, such as an import. */
export const pass = (ms: number) => setTimeout(ms * pace.factor, undefined, { ref: false });
