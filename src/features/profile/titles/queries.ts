/*
 * Fetches a player's titles and shapes the answer into PlayerTitles, with readers nested from a
 * title through a ladder to the whole record.
 */
import { queryOptions } from "@tanstack/react-query";
import type { LadderTitle, PlayerTitles, TitleLadder } from "@/api/records/titles";
import { piugameApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord } from "@/lib/records";

/**
 * Merges this key into the shared interface, which ties it to one string, the player's id.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-titles": [player: string];
  }
}

const title = recordReader<LadderTitle>({ name: text });
const ladder = recordOf(
  recordReader<TitleLadder>({
    titles: listOf(title),
    current: recordOf(recordReader({ name: text })),
    next: recordOf(title),
  }),
);

const readTitles = recordReader<PlayerTitles>({
  active_title: text,
  total: ladder,
  single: ladder,
  double: ladder,
});

/**
 * For 300,000 ms, five minutes, a cached answer counts as fresh and isn't fetched again on return.
 */
export const titlesQuery = (player: string) =>
  queryOptions({
    queryKey: ["piugame-titles", player],
    queryFn: async () => {
      const titles = asRecord(await piugameApi.titles(player));
      // A falsy record is passed on as it is, and the tab shows its empty card for it.
      return titles && readTitles(titles);
    },
    staleTime: 300_000,
  });
