import { queryOptions, useQuery } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { authApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";
import { useDebounced } from "@/ui/useDebounced";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "user-search": [term: string];
  }
}

export type Person = {
  id?: Id | null;
  username?: string | null;
  avatar?: string | null;
  skill_title?: string | null;
  nationality?: string | null;
};

export const readPerson = recordReader<Person>({ username: text, avatar: text, skill_title: text });

export const userSearchQuery = (term: string) =>
  queryOptions({
    queryKey: ["user-search", term],
    queryFn: async () => listFrom((await authApi.searchUsers(term)) as Person[]).map(readPerson),
    enabled: term.length >= 2,
    staleTime: 10_000,
  });

/** The players whose names match a typed text, once it has two characters and rested for `delay` ms. */
export function useUserSearch(text: string, delay: number) {
  const term = useDebounced(text.trim(), delay);
  return { term, searching: term.length >= 2, ...useQuery(userSearchQuery(term)) };
}
