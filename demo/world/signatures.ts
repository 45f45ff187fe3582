import type { Account } from "./accounts.ts";
import type { StoredRequirement } from "./eventsRecord.ts";
import { kept } from "./kept.ts";

type Signature = { at: number; fields: Record<string, unknown> };

const keyOf = ({ id }: StoredRequirement, account: Account) => `${id} ${account.id}`;

/** What people fill in when they sign an event's document. Nothing is kept of those who signed before the start. */
export const signaturesOf = kept(() => {
  const all = new Map<string, Signature>();
  return {
    add: (document: StoredRequirement, account: Account, fields: Signature["fields"]) =>
      all.set(keyOf(document, account), { at: Date.now(), fields }),
    find: (document: StoredRequirement, account: Account) => all.get(keyOf(document, account)),
  };
});
