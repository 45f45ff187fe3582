/*
 * Connects the shoe sheet with the service: the catalogue search, the draft of a new pair and the
 * request that adds it. The drafts are created once for the module and looked up by user id, so
 * closing the sheet doesn't lose them. useAddShoe reads the draft it was given, and on success
 * empties the stored one and refreshes the cached data.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { ShoeCabinet, ShoeCatalogEntry } from "@/api/records/shoes";
import { piugameApi } from "@/api/registry";
import { changeDraft, createDrafts, useDraft } from "@/lib/drafts";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { isShoe, newShoe, noShoe, type ShoeDraft } from "./newShoe";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "shoe-catalog": [words: string];
    "piugame-shoes": [userId: string];
  }
}

const readEntry = recordReader<ShoeCatalogEntry>({ make: text, model: text, image_data: text });

/** Without words, the service's suggestions. */
export const shoeCatalogQuery = (words: string) =>
  queryOptions({
    queryKey: ["shoe-catalog", words],
    queryFn: async () => {
      const { results } = recordFrom(await piugameApi.shoesCatalog({ q: words, limit: 20 }));
      return listFrom(results).map(readEntry);
    },
    meta: { follows: "nothing" },
  });

const unsent = createDrafts("new-shoe", noShoe);

/** What the player has entered of a new pair. */
export const useUnsentShoe = () => useDraft(unsent, useAuth().user?.id);

export function useAddShoe() {
  const client = useQueryClient();
  const { user } = useAuth();
  // Must be the same text as in the cabinet's query key, or recover finds no cached cabinet.
  const player = String(user?.id);
  return useMake({
    name: "add-shoe",
    failureTitle: "Could not add your shoe",
    mutationFn: (draft: ShoeDraft) => piugameApi.addShoe(newShoe(draft)),
    // Hands over the pairs from the cached cabinet, a way to fetch the cabinet afresh, and a test
    // that knows the new pair by its make and model.
    recover: (draft) =>
      lookForNew(
        knownBefore(client.getQueryState<ShoeCabinet>(["piugame-shoes", player]))?.shoes,
        async () => recordsIn(recordFrom(await piugameApi.shoes(player)).shoes),
        isShoe(draft),
      ),
    // Compares by identity, which works because the sheet passes on the draft's own chosen and
    // typed objects.
    onSuccess(_, { chosen, typed }) {
      // Unless another pair has been begun since.
      changeDraft(unsent, [user?.id], (now) =>
        now.chosen === chosen && now.typed === typed ? noShoe : now,
      );
      refreshAll(client);
    },
  });
}
