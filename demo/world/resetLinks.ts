import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";

/** The links for a new password that were sent, by their codes. */
export const resetLinksOf = kept(
  () => new Map<string, { account: Account; used?: boolean; expires: number }>(),
);
