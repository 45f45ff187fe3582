import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { ExternalApiToken } from "@/api/records/external";
import { externalApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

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
  scopes: (list) => (Array.isArray(list) ? list.filter((scope) => typeof scope === "string") : []),
});

export const tokensQuery = queryOptions({
  queryKey: ["external-tokens"],
  queryFn: async () => listFrom(recordFrom(await externalApi.listTokens()).tokens).map(readToken),
});

const filters = { queryKey: tokensQuery.queryKey };

const scopes = ["steps:read"];

export function useCreateToken() {
  const cache = useQueryClient();
  const refetch = () => void cache.invalidateQueries(filters);
  return useWrite({
    name: "create-token",
    secret: true,
    async mutationFn(name: string) {
      const { token, ...facts } = recordFrom(await externalApi.createToken({ name, scopes }));
      if (!token || typeof token !== "string") throw new Error();
      const created_at = new Date().toISOString();
      return { token, row: readToken({ id: "", name, scopes, created_at, ...facts }) };
    },
    onSuccess({ row }) {
      // Without an id it couldn't be revoked.
      if (row.id) {
        changeCached<readonly ExternalApiToken[]>(cache, filters, (tokens) =>
          tokens.some(({ id }) => id === row.id) ? tokens : [row, ...tokens],
        );
      }
      refetch();
    },
    // After a timeout it may exist all the same.
    onError: refetch,
    failureTitle: "Could not create the token",
  });
}

export function useRevokeToken() {
  const cache = useQueryClient();
  return useWrite({
    name: "revoke-token",
    item: (id: Id) => id,
    mutationFn: (id: Id) => externalApi.revokeToken(id),
    onSuccess(_, id) {
      const revoked_at = new Date().toISOString();
      changeCached<readonly ExternalApiToken[]>(cache, filters, (tokens) =>
        tokens.map((token) =>
          token.id === id && !token.revoked_at ? { ...token, revoked_at } : token,
        ),
      );
      void cache.invalidateQueries(filters);
    },
  });
}
