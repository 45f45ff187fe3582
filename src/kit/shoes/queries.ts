import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { ShoeCatalogEntry } from "@/api/records/shoes";
import { piugameApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { newShoe, type ShoeDraft } from "./newShoe";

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

/** Matches all cached cabinets. */
const SHOE_CABINETS_ROOT = ["piugame-shoes"] as const;

export function useAddShoe() {
  const client = useQueryClient();
  return useWrite({
    name: "add-shoe",
    failureTitle: "Could not add your shoe",
    mutationFn: (draft: ShoeDraft) => piugameApi.addShoe(newShoe(draft)),
    onSuccess: () => void client.invalidateQueries({ queryKey: SHOE_CABINETS_ROOT }),
  });
}
