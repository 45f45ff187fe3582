/*
 * Loads the game ids of the linked login as a query that stays fresh for a minute. Entries without
 * a `game_no` are dropped, the rest pass through `readGameId`, and `active_game_no` goes on as it
 * came.
 */
import { queryOptions } from "@tanstack/react-query";
import type { PiugameGameId } from "@/api/records/piugame";
import { piugameApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-game-ids": [];
  }
}

const readGameId = recordReader<PiugameGameId>({ name: text, hashtag: text, avatar_url: text });

/** The players that belong to the linked login. */
export const gameIdsQuery = queryOptions({
  queryKey: ["piugame-game-ids"],
  async queryFn() {
    // The filter below compares with null only, so a `game_no` of 0 would stay.
    const { game_ids, active_game_no } = recordFrom(await piugameApi.gameIds());
    // One without its number can't be chosen.
    const known = recordsIn(game_ids).filter(({ game_no }) => game_no != null);
    return { game_ids: known.map(readGameId), active_game_no };
  },
  staleTime: 60_000,
  meta: { follows: "nothing" },
});
