import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";

type Channel = { title: string; picture: string; at: number; problem?: string };

/** Linked video channels, and who is being asked on the consent page. */
export const channelsOf = kept(() => ({
  linked: new Map<Account, Channel>(),
  asked: new Map<string, { account: Account; next: string }>(),
}));
