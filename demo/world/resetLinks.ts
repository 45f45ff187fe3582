import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";

/** Sent password reset links, by token. */
export const resetLinksOf = kept(
  () => new Map<string, { account: Account; used?: boolean; expires: number }>(),
);
