/*
 * Keeps a list of API tokens that starts with three of the first player's: a revoked one, one
 * without name, scopes or use, and one in use.
 */
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import { day, hour } from "./time.ts";

export type StoredToken = {
  id: number;
  owner: Account;
  name: string;
  scopes: readonly string[];
  at: number;
  usedAt?: number;
  revokedAt?: number;
};

/** Tokens for other programs, latest last. Their full texts aren't kept. */
export const tokensOf = kept(({ players, start }) => {
  const nextId = createIds("api token");
  const all: StoredToken[] = [];
  const add = (owner: Account, facts: Partial<StoredToken>) => {
    // The given facts come last, so they replace the defaults: the tokens below bring their own
    // past times, while one added without a time gets the current one. The returned object is the
    // one in the list, so changes to it show there.
    const token = { id: nextId(), owner, name: "", scopes: [], at: Date.now(), ...facts };
    all.push(token);
    return token;
  };
  const [owner] = players as [Account, ...Account[]];
  const scopes = ["steps:read"];
  const revoked = { usedAt: start - 95 * day, revokedAt: start - 90 * day };
  add(owner, { name: "Old laptop", scopes, at: start - 210 * day, ...revoked });
  add(owner, { at: start - 130 * day });
  add(owner, { name: "Health diary", scopes, at: start - 64 * day, usedAt: start - 3 * hour });
  return { all, add };
});
