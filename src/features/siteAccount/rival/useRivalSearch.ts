import { useId, useRef, useState } from "react";
import type { PiugameRivalCandidate } from "@/api/records/siteAccount";
import { piugameAccountApi } from "@/api/registry";
import { listFrom, recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { readCandidate } from "../records";

/** Searches the score site's players. Of overlapping searches, the one started last wins. */
export function useRivalSearch(onError: (error: Error) => void) {
  const [text, setText] = useState("");
  const [results, setResults] = useState<readonly PiugameRivalCandidate[]>();
  const latest = useRef<string>(undefined);
  const { write, isPending } = useWrite({
    // Each visit searches anew: nobody waits for the results of an earlier one.
    name: `search-rivals ${useId()}`,
    item: (words: string) => words,
    mutationFn: async (words) =>
      listFrom(recordFrom(await piugameAccountApi.searchRivals(words)).rows).map(readCandidate),
    onError: (error, words) => words === latest.current && onError(error),
  });
  return {
    text,
    setText,
    results,
    isSearching: isPending,
    search() {
      const words = text.trim();
      if (words.length < 2) return;
      latest.current = words;
      write(words, (rows) => words === latest.current && setResults(rows));
    },
    /** After a slow registration, a text and results that are new since then stay. */
    clear() {
      if (latest.current === text.trim()) latest.current = undefined;
      setText((now) => (now === text ? "" : now));
      setResults((now) => (now === results ? undefined : now));
    },
  };
}
