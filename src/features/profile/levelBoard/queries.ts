/*
 * Describes how one level leaderboard is fetched, cached and turned into entries and a total.
 */
import { queryOptions } from "@tanstack/react-query";
import type { LevelLeaderboardEntry } from "@/api/records/standings";
import { songsApi } from "@/api/registry";
import { readWhole } from "@/lib/numbers";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

/**
 * Adds this key's shape to the app's shared QueryKeys interface by declaration merging, so its
 * parts have to change together with the queryKey below.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "level-leaderboard": [mode: string, level: number, profileUserId: string | null];
  }
}

/**
 * Only the text fields are listed here. BoardRow reads the chart count as a number itself.
 */
const readEntry = recordReader<LevelLeaderboardEntry>({
  user_id: text,
  username: text,
  avatar: text,
  grade: text,
});

/** The players at one mode and level. The service makes sure that the owner of the profile is among them. */
export const levelLeaderboardQuery = (mode: string, level: number, profileUserId?: string) =>
  queryOptions({
    queryKey: ["level-leaderboard", mode, level, profileUserId ?? null],
    // The profile's id is sent along and is also part of the key, so boards opened from different
    // profiles are cached apart. The total is the service's own figure, not the number of entries
    // received.
    queryFn: async () => {
      const { leaderboard, total_users } = recordFrom(
        await songsApi.levelLeaderboard({ mode, level, scope: "global", user_id: profileUserId }),
      );
      return { entries: recordsIn(leaderboard).map(readEntry), total: readWhole(total_users) };
    },
    staleTime: 30_000,
  });
