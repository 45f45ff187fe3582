/*
 * Asks the service for picks and passes the answer through readers before it enters the query
 * cache. The readers are nested: the one for a set uses those for the summary and the picks, and a
 * pick's uses the one for feedback. Goal, mode and seed form the cache key, so each draw has its
 * own entry. After a save, `showFeedback` changes these entries instead of asking again.
 */
import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type {
  ChartFeedback,
  GoalPick,
  GoalRecommendationSet,
  GoalSummary,
} from "@/api/records/goalPicks";
import { songsApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import type { Draw } from "./goals";

/**
 * Adds the key to the shared type by declaration merging. Its parts must stay in the order that
 * `queryKey` uses below.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    recommendations: [goal: string, mode: string, seed: number];
  }
}

const readTitle = recordReader<NonNullable<GoalSummary["next_title"]>>({
  skill_title: text,
  name: text,
});

const readSummary = recordReader<GoalSummary>({
  current_title: recordOf(readTitle),
  next_title: recordOf(readTitle),
  estimate_label: text,
  selection_note: text,
});

const readFeedback = recordReader<ChartFeedback>({ passability_label: text, note: text });

const readPick = recordReader<GoalPick>({
  song_title: text,
  artist: text,
  mode: text,
  jacket_url: text,
  reason_label: text,
  reasoning: text,
  tier_name: text,
  // Keeps the entries that `text` accepts and drops repeats, with the first of each staying in
  // place. Anything but an array becomes an empty list.
  skills: (skills) => (Array.isArray(skills) ? [...new Set(skills.filter(text))] : []),
  play_history: recordOf(recordReader({})),
  player_feedback: recordOf(readFeedback),
});

const readSet = recordReader<GoalRecommendationSet>({
  summary: recordOf(readSummary),
  recommendations: listOf(readPick),
});

/** Twelve charts for a goal. A seed always draws the same ones. */
export const goalPicksQuery = ({ goal, mode, seed }: Draw) =>
  queryOptions({
    queryKey: ["recommendations", goal, mode, seed],
    async queryFn() {
      const question = { goal, mode, seed, limit: 12 };
      const answer = recordFrom(await songsApi.goalRecommendations(question));
      const { status, summary, recommendations } = readSet(answer);
      // A missing list becomes an empty one, so the screen can read `picks.length` unchecked.
      return { status, summary, picks: recommendations ?? [] };
    },
    staleTime: 300_000,
    // Otherwise the picks could change below the finger.
    meta: { follows: "scores" },
  });

export type PickSet = Awaited<
  ReturnType<NonNullable<ReturnType<typeof goalPicksQuery>["queryFn"]>>
>;

/** Shows a saved read wherever its chart is picked, or an older one would be sent back with the next save. */
export function showFeedback(client: QueryClient, chartId: Id, feedback: ChartFeedback) {
  // Goes through the same reader as fetched feedback, so both have the same shape in the cache.
  const player_feedback = readFeedback(feedback);
  const isSame = (pick: GoalPick) => isSameId(pick.chart_id, chartId);
  // Keys match by their beginning, so this one part reaches the cached draws of any goal, mode and
  // seed. A set without the chart is returned as the same object and so counts as unchanged.
  changeCached<PickSet>(client, { queryKey: ["recommendations"] }, (set) =>
    set.picks.some(isSame)
      ? {
          ...set,
          picks: set.picks.map((pick) => (isSame(pick) ? { ...pick, player_feedback } : pick)),
        }
      : set,
  );
}
