/*
 * Defines the cached queries behind the pumbility page. The breakdown is passed through a reader
 * put together from smaller ones, and the differentials are turned into improvements. Both are
 * kept per player, the differentials per split as well, and count as fresh for a minute.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  PumbilityBreakdown,
  PumbilityChartEntry,
  PumbilitySplit,
  PumbilityTitle,
} from "@/api/records/pumbility";
import { piugameApi } from "@/api/registry";
import { improvementsFrom } from "@/kit/boards/improvements/improvementsFrom";
import { playFields } from "@/kit/score/readPlay";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import type { Split } from "../profilePage";

/**
 * Merges these keys into the shared interface. A tuple lists what follows the name in `queryKey`,
 * in the same order, so the two have to change together.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-pumbility": [player: string];
    "pumbility-differentials": [player: string, split: Split];
  }
}

const scores = listOf(recordReader<PumbilityChartEntry>(playFields));
const readSplit = recordOf(recordReader<PumbilitySplit>({ scores }));

const step = recordOf(recordReader({ name: text }));
const title = recordOf(recordReader<PumbilityTitle>({ current: step, next: step }));

const readBreakdown = recordReader<PumbilityBreakdown>({
  scores,
  modes: recordOf(recordReader({ single: readSplit, double: readSplit })),
  titles: recordOf(recordReader({ total: title, single: title, double: title })),
});

/** Null for a player without a rating. */
export const pumbilityQuery = (player: string) =>
  queryOptions({
    queryKey: ["piugame-pumbility", player],
    queryFn: async () => {
      // An absent breakdown becomes null, since React Query takes undefined from a query function
      // as an error.
      const breakdown = await piugameApi.pumbility(player);
      return breakdown ? readBreakdown(recordFrom(breakdown)) : null;
    },
    staleTime: 60_000,
  });

/**
 * Total has no mode of its own to ask for, so its `mode` goes out as undefined.
 */
const modes = { single: "Single", double: "Double", total: undefined };

/** How the player has moved on the public boards. */
export const differentialsQuery = (player: string, split: Split) =>
  queryOptions({
    queryKey: ["pumbility-differentials", player, split],
    queryFn: async () =>
      improvementsFrom(await piugameApi.pumbilityDifferentials(player, { mode: modes[split] })),
    staleTime: 60_000,
  });
