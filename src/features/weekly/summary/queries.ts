/*
 * Fetches the all-time summary and shapes it for the screen: the raw answer goes through
 * recordFrom and then through readSummary, so what is cached has already been read. The readers
 * name text fields, lists and nested records; plain figures such as charts or weeks are not named
 * and are dealt with where they are formatted.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  WeeklyChallengeAllTimeSummary,
  WeeklyChallengeLeaderRow,
  WeeklyChallengeTopPlay,
} from "@/api/records/weeklyChallenges";
import { weeklyChallengesApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

/**
 * Merges the key into the app's own QueryKeys. The empty tuple says that nothing follows the name,
 * so there is one cache entry for the summary.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "wc-summary": [];
  }
}

type Totals = NonNullable<WeeklyChallengeAllTimeSummary["totals"]>;
type Wins = NonNullable<WeeklyChallengeAllTimeSummary["wins"]>;

/**
 * One reader serves the seven leaderboards and the three lists of wins, so a new text field of a
 * leader row is added here once.
 */
const leaders = listOf(recordReader<WeeklyChallengeLeaderRow>({ username: text, avatar: text }));

const readSummary = recordReader<WeeklyChallengeAllTimeSummary>({
  totals: recordOf(recordReader<Totals>({})),
  topPlays: listOf(
    recordReader<WeeklyChallengeTopPlay>({
      username: text,
      avatar: text,
      song_title: text,
      mode: text,
      jacket_url: text,
      grade: text,
      week_key: text,
    }),
  ),
  wins: recordOf(recordReader<Wins>({ overall: leaders, singles: leaders, doubles: leaders })),
  mostRatingPoints: leaders,
  mostPodiums: leaders,
  mostSongsCleared: leaders,
  mostSSS: leaders,
  mostPerfects: leaders,
  mostPerfectGames: leaders,
  mostChallenges: leaders,
});

/** The same for everybody. */
export const summaryQuery = queryOptions({
  queryKey: ["wc-summary"],
  queryFn: async () => readSummary(recordFrom(await weeklyChallengesApi.summary())),
});
