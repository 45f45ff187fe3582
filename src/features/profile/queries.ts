/*
 * Defines the queries for a player's profile, counts, plays, achievements and live state, each as
 * a function that returns React Query options. A query function asks one service, unwraps the
 * answer and in some cases reads it field by field before it is cached. The player is part of each
 * key, so two profiles never share an entry. Where a stale time is given, it runs from 30 seconds
 * for the live header to five minutes for what changes slowly.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { Phoenix1ArchiveSummary, Play } from "@/api/records/plays";
import type { EarnedAchievement, GroupBadge, PlayerProfile } from "@/api/records/profile";
import type { SocialCounts } from "@/api/records/social";
import {
  authApi,
  liveApi,
  phoenixArchiveApi,
  piugameApi,
  socialApi,
  songsApi,
} from "@/api/registry";
import { readPlay } from "@/kit/score/readPlay";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { itemFrom, listFrom, recordFrom } from "@/lib/records";
import type { readLookup } from "./lookup";

/**
 * Each name here matches the first part of a `queryKey` below, and the tuple matches what follows
 * it. A new query needs its entry here too.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    profile: [who: string];
    "social-counts": [player: Id];
    "piugame-best": [player: Id];
    "piugame-recent": [player: Id];
    "song-analytics": [player: Id];
    "user-achievements": [player: Id];
    "live-profile-header": [player: Id];
    "phoenix-1-archive-summary": [player: Id];
  }
}

const badge = recordReader<GroupBadge>({ name: text, image: text });

const readProfile = recordReader<PlayerProfile>({
  username: text,
  avatar: text,
  profile_hero: text,
  description: text,
  skill_title: text,
  location_city: text,
  location_country: text,
  group_badges: listOf(badge),
});

export const profileQuery = (who: ReturnType<typeof readLookup>) =>
  queryOptions({
    queryKey: ["profile", "id" in who ? who.id : `@${who.name}`],
    // Null, not undefined, stands for an unknown player, as React Query treats undefined data as a
    // failure.
    queryFn: async () => {
      const player = await ("id" in who
        ? authApi.getUser(who.id)
        : authApi.getUserByUsername(who.name));
      // Some services answer an unknown name with nothing.
      return player ? readProfile(itemFrom(player)) : null;
    },
    enabled: "id" in who || who.name !== "",
  });

export const countsQuery = (player: Id) =>
  queryOptions({
    queryKey: ["social-counts", player],
    queryFn: async () => recordFrom<SocialCounts>(await socialApi.counts(player)),
  });

export const bestScoresQuery = (player: Id) =>
  queryOptions({
    queryKey: ["piugame-best", player],
    // The list sits under `scores` in the answer. It is typed readonly because the cached array is
    // shared by whoever uses the query: filter or copy it before sorting.
    queryFn: async (): Promise<readonly Play[]> =>
      listFrom(recordFrom(await piugameApi.bestScores(player)).scores).map(readPlay),
    staleTime: 60_000,
    meta: { follows: "scores" },
  });

/** Newest first. */
export const recentPlaysQuery = (player: Id) =>
  queryOptions({
    queryKey: ["piugame-recent", player],
    // The order is asked of the service and not restored here, so a caller that takes the first
    // rows relies on `sort: "desc"`.
    queryFn: async (): Promise<readonly Play[]> =>
      listFrom(
        recordFrom(await piugameApi.recentlyPlayed(player, { sort: "desc", limit: 100 })).plays,
      ).map(readPlay),
    staleTime: 60_000,
  });

/** What the player did in the game's earlier release. Whoever hasn't played it may be answered with nothing. */
export const archiveSummaryQuery = (player: Id) =>
  queryOptions({
    queryKey: ["phoenix-1-archive-summary", player],
    // A missing answer is replaced by an empty object before it is unwrapped, so it is handled
    // like a summary without fields.
    queryFn: async () =>
      recordFrom<Phoenix1ArchiveSummary>((await phoenixArchiveApi.getUserSummary(player)) ?? {}),
    staleTime: 300_000,
  });

export const songAnalyticsQuery = (player: Id) =>
  queryOptions({
    queryKey: ["song-analytics", player],
    queryFn: async () => recordFrom(await songsApi.songAnalytics(player)),
    staleTime: 300_000,
  });

/**
 * Shared by an achievement and its `next_tier`, so a field added here is read for both.
 */
const tier = { name: text, description: text, image: text };

const readAchievement = recordReader<EarnedAchievement>({
  ...tier,
  series_name: text,
  next_tier: recordOf(recordReader(tier)),
});

export const achievementsQuery = (player: Id) =>
  queryOptions({
    queryKey: ["user-achievements", player],
    queryFn: async () =>
      listFrom(recordFrom(await authApi.getUserAchievements(player)).achievements).map(
        readAchievement,
      ),
    staleTime: 300_000,
  });

/** Whether the player is live now. */
export const liveHeaderQuery = (player: Id) =>
  queryOptions({
    queryKey: ["live-profile-header", player],
    // The stale time doesn't poll. After 30 seconds the answer may be fetched again on the next
    // occasion, such as a new mount.
    queryFn: async () => recordFrom(await liveApi.profile(player)),
    staleTime: 30_000,
  });
