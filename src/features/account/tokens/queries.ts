/*
 * Reads, creates and revokes the player's API tokens, with one cached list behind all three. Each
 * write first patches that list, so the change shows at once, and then invalidates it so that the
 * server's version replaces the patch. Both writes also bring a recover function, which finds out
 * from a freshly read list whether the change was made. Answers pass through readToken before they
 * enter the cache.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { ExternalApiToken } from "@/api/records/external";
import { externalApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";
import { useMake } from "@/shell/useMake";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds this key to the app's shared interface by declaration merging. The empty tuple says that
 * nothing follows the name in the key.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "external-tokens": [];
  }
}

const readToken = recordReader<ExternalApiToken>({
  name: text,
  created_at: text,
  last_used_at: text,
  revoked_at: text,
  // Anything but a list becomes an empty one, and entries that aren't text are dropped:
  // ["steps:read", 7] becomes ["steps:read"].
  scopes: (list) => (Array.isArray(list) ? list.filter((scope) => typeof scope === "string") : []),
});

const readTokens = async () =>
  listFrom(recordFrom(await externalApi.listTokens()).tokens).map(readToken);

export const tokensQuery = queryOptions({ queryKey: ["external-tokens"], queryFn: readTokens });

const filters = { queryKey: tokensQuery.queryKey };

const scopes = ["steps:read"];

type NewToken = {
  /** Its text, which the service tells only once. It is lost with the answer. */
  token?: string;
  row: ExternalApiToken;
};

export function useCreateToken() {
  const cache = useQueryClient();
  return useMake<string, NewToken>({
    name: "create-token",
    secret: true,
    nowOrNever: true,
    async mutationFn(name) {
      // Taking the token out here keeps it out of facts, and so out of the row that goes into the
      // cached list.
      const { token, ...facts } = recordFrom(await externalApi.createToken({ name, scopes }));
      // Without its text the new token is of no use to the player, so such an answer counts as a
      // failure.
      if (!token || typeof token !== "string") throw new Error();
      const created_at = new Date().toISOString();
      return { token, row: readToken({ id: "", name, scopes, created_at, ...facts }) };
    },
    recover(name) {
      // Taken when recover is called, not inside the function it returns, so that later changes to
      // the cache don't count as known.
      const known = knownBefore(cache.getQueryState(tokensQuery.queryKey));
      const look = lookForNew(known, readTokens, (row) => row.name === name);
      return async () => {
        const row = await look();
        // A row found this way has no token text, which is why token is optional in NewToken.
        return row && { row };
      };
    },
    onSuccess({ row }) {
      // Without an id it couldn't be revoked.
      if (row.id) {
        // A refetch may already have brought the row, so it is added only if its id isn't there
        // yet.
        changeCached<readonly ExternalApiToken[]>(cache, filters, (tokens) =>
          tokens.some(({ id }) => id === row.id) ? tokens : [row, ...tokens],
        );
      }
      void cache.invalidateQueries(filters);
    },
    failureTitle: "Could not create the token",
  });
}

export function useRevokeToken() {
  const cache = useQueryClient();
  return useWrite({
    name: "revoke-token",
    nowOrNever: true,
    // The token's id marks the write, so that a row can ask whether its own token is being
    // revoked.
    item: (id: Id) => id,
    mutationFn: (id: Id) => externalApi.revokeToken(id),
    // Being in the list isn't enough, since revoked tokens stay there: only a revoked_at proves
    // that the call got through.
    recover: (id) => async () =>
      (await readTokens()).find((token) => token.id === id && token.revoked_at),
    onSuccess(_, id) {
      // The device's clock stands in until the refetch. A time that is already there is kept.
      const revoked_at = new Date().toISOString();
      changeCached<readonly ExternalApiToken[]>(cache, filters, (tokens) =>
        tokens.map((token) =>
          token.id === id && !token.revoked_at ? { ...token, revoked_at } : token,
        ),
      );
      void cache.invalidateQueries(filters);
    },
    failureTitle: "Could not revoke the token",
  });
}
