/*
 * Defines the two cached reads behind the belts feature, a member's standing and the belt ladder,
 * with the readers that shape their answers. Each query fetches through checkinsApi, makes a
 * record of the answer and passes it to its reader, which names how the text, nested and list
 * fields are read.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  BeltLadder,
  LadderBelt,
  LoyaltyGrant,
  LoyaltyStanding,
  TenureTier,
} from "@/api/records/loyalty";
import { checkinsApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom, textsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "dojo-loyalty": [slug: string];
    "dojo-ladder": [slug: string];
  }
}

/**
 * Spread into the readers of belts and of tenure tiers, so a field added here is read in all of
 * them.
 */
const named = { name: text, image: text, color: text, tagline: text };

export const readStanding = recordReader<LoyaltyStanding>({
  belt: recordOf(recordReader({ ...named, permanent: textsIn })),
  next_belt: recordOf(recordReader(named)),
  rewards_ready: listOf(recordReader<LoyaltyGrant>({ id: text, kind: text, note: text })),
});

/** Null at a venue without belts. */
export const standingQuery = (slug: string) =>
  queryOptions({
    queryKey: ["dojo-loyalty", slug],
    // Null skips the reader and is cached as an answer, so callers can tell it from undefined,
    // which means that nothing has loaded yet.
    queryFn: async () => {
      const standing = await checkinsApi.loyalty(slug);
      return standing === null ? null : readStanding(recordFrom(standing));
    },
    enabled: slug !== "",
  });

const readLadder = recordReader<BeltLadder>({
  belts: listOf(recordReader<LadderBelt>({ ...named, key: text, rewards: textsIn })),
  belt: recordOf(recordReader({ ...named, key: text })),
  next_belt: recordOf(recordReader({ key: text })),
  tenure: listOf(recordReader<TenureTier>({ ...named, key: text, rewards: textsIn })),
  next_tenure: recordOf(recordReader({ key: text, date: text })),
  member_since: text,
  founder: recordOf(recordReader({ image: text, window_end: text })),
});

export const ladderQuery = queryOptions({
  queryKey: ["dojo-ladder", VENUE_SLUG],
  queryFn: async () => readLadder(recordFrom(await checkinsApi.ladder(VENUE_SLUG))),
  staleTime: 60_000,
});
