/*
 * Defines the query for the running week: the answer is fetched, read into a typed record and
 * cached under a single key, for all users alike.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  WeeklyChallengeAward,
  WeeklyChallengeCoopPlace,
  WeeklyChallengeHome,
  WeeklyChallengePreview,
  WeeklyChallengeWeek,
} from "@/api/records/weeklyChallenges";
import { weeklyChallengesApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

/**
 * Merges the key into the app's shared list of query keys; the empty tuple means that nothing
 * follows the name.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "weekly-challenges-home": [];
  }
}

type Coop = NonNullable<WeeklyChallengeHome["coopSummary"]>;

/**
 * Names the text fields at each level. Figures aren't listed; those that may be missing get their
 * fallback where they are used, such as chart_count in challengeHome.
 */
const readHome = recordReader<WeeklyChallengeHome>({
  week: recordOf(recordReader<WeeklyChallengeWeek>({ week_key: text })),
  awards: listOf(
    recordReader<WeeklyChallengeAward>({ username_snapshot: text, avatar_snapshot: text }),
  ),
  challengePreviews: listOf(
    recordReader<WeeklyChallengePreview>({ song_title_snapshot: text, jacket_url_snapshot: text }),
  ),
  coopSummary: recordOf(
    recordReader<Coop>({
      top3: listOf(recordReader<WeeklyChallengeCoopPlace>({ username: text, avatar: text })),
    }),
  ),
});

export const challengeHomeQuery = queryOptions({
  queryKey: ["weekly-challenges-home"],
  // Reading happens before caching, so components get the finished record and not the raw answer.
  queryFn: async () => readHome(recordFrom(await weeklyChallengesApi.home())),
  retry: false,
});
