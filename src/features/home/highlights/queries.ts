/*
 * Defines the query for the daily highlights and registers its key. The answer is split into lists
 * of replays, upscores and clears, whose items go through one reader, while its other fields are
 * passed on as they came.
 */
import { queryOptions } from "@tanstack/react-query";
import type { HighlightItem } from "@/api/records/highlights";
import { socialApi } from "@/api/registry";
import { playFields } from "@/kit/score/readPlay";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "daily-highlights": [];
  }
}

/**
 * A highlight item is read like a play, with the nationality as an extra text.
 */
const readItem = recordReader<HighlightItem>({ ...playFields, nationality: text });

export const dailyHighlightsQuery = queryOptions({
  queryKey: ["daily-highlights"],
  queryFn: async () => {
    const { topReplays, topUpscores, topClears, ...rest } = recordFrom(
      await socialApi.dailyHighlights(),
    );
    return {
      ...rest,
      topReplays: recordsIn(topReplays).map(readItem),
      topUpscores: recordsIn(topUpscores).map(readItem),
      topClears: recordsIn(topClears).map(readItem),
    };
  },
  retry: false,
});
