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
  skill_level?: number | null;
  pumbility?: number | null;
  nationality?: string | null;
};

export const readPerson = recordReader<Person>({ username: text, avatar: text, skill_title: text });

const userSearchQuery = (term: string) =>
  queryOptions({
    queryKey: ["user-search", term],
    queryFn: async () => listFrom((await authApi.searchUsers(term)) as Person[]).map(readPerson),
    staleTime: 10_000,
  });

/**
 * The players whose names match a typed text, once it has two characters and rested for a moment. `eager` starts with the
 * first character, and waits for nothing.
 */
export function useUserSearch(text: string, eager = false) {
  const typed = text.trim().replace(/^@/, "");
  const rested = useDebounced(typed, 220);
  // What was found is gone with the text: a row that still moves under the finger would be pressed.
  const term = eager || !typed ? typed : rested;
  const searching = term.length >= (eager ? 1 : 2);
  return { term, searching, ...useQuery({ ...userSearchQuery(term), enabled: searching }) };
}
