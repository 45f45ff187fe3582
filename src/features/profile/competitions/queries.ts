/*
 * Describes the two requests of the Competitions tab. Their answers go through the readers inside
 * `queryFn`, so the cache holds records that have been read already, and both count as fresh for a
 * minute.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  CompetitionRecord,
  DuelEntry,
  TournamentEntry,
  WeeklyChallengeHistoryEntry,
} from "@/api/records/competitions";
import { authApi, weeklyChallengesApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

/**
 * Adds these keys to the app's shared list, which gives their parts names and types.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "user-stats": [player: string, viewer: string];
    "wc-user-history": [player: string];
  }
}

const plain = recordReader({});

// Of matches and songs only the number is shown.
const duels = listOf(recordReader<DuelEntry>({ duel: recordOf(plain), songs: untouched }));

const readRecord = recordReader<CompetitionRecord>({
  tournamentPlayers: listOf(
    recordReader<TournamentEntry>({ tournament: recordOf(plain), matches: untouched }),
  ),
  duelStats: duels,
  onlineDuelStats: duels,
});

/** The player's tournaments and battles. */
export const competitionRecordQuery = (player: string, viewer = "") =>
  queryOptions({
    queryKey: ["user-stats", player, viewer],
    // The request names only the player. The viewer is just in the key, which keeps the answers
    // apart for each viewer, with "" for nobody signed in.
    queryFn: async () => readRecord(recordFrom(await authApi.getUserStats(player))),
    staleTime: 60_000,
  });

/**
 * Ranks are not named here; `rankText` reads them as numbers when a row is shown.
 */
const readWeek = recordReader<WeeklyChallengeHistoryEntry>({
  week_key: text,
  overall: recordOf(plain),
  singles: recordOf(plain),
  doubles: recordOf(plain),
  awards: listOf(recordReader({ award_key: text })),
});

/**
 * Has no viewer in its key, so all viewers share a player's cached weeks.
 */
export const challengeHistoryQuery = (player: string) =>
  queryOptions({
    queryKey: ["wc-user-history", player],
    queryFn: async () => listFrom(await weeklyChallengesApi.userHistory(player)).map(readWeek),
    staleTime: 60_000,
  });
