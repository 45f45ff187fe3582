/*
 * Reads who follows whom, and changes it. The status is cached by player and viewer, the lists by
 * player alone. A change goes to the cached status on the press; after the write succeeds it goes
 * to the viewer's own list, and then the cache is refreshed.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached, refreshAll, setCached } from "@/api/cache";
import type { PlayerSummary } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "follow-status": [player: string, viewer: string | null];
    followers: [player: string];
    following: [player: string | null];
  }
}

const readPerson = recordReader<PlayerSummary>({ username: text, avatar: text, skill_title: text });

/**
 * The request names only the player, so the viewer has to be in the key: otherwise one user would
 * see the status of another. Without a viewer it does not run.
 */
export const followStatusQuery = (player: string, viewer: string | null) =>
  queryOptions({
    queryKey: ["follow-status", player, viewer],
    queryFn: async () => recordFrom(await socialApi.followStatus(player)),
    enabled: !!viewer,
  });

export const followersQuery = (player: string) =>
  queryOptions({
    queryKey: ["followers", player],
    queryFn: async () => listFrom(await socialApi.followers(player)).map(readPerson),
    staleTime: 60_000,
  });

/**
 * The "" only satisfies the type, since the query is disabled while there is no player.
 */
export const followingQuery = (player: string | null) =>
  queryOptions({
    queryKey: ["following", player],
    queryFn: async () => listFrom(await socialApi.following(player ?? "")).map(readPerson),
    staleTime: 60_000,
    enabled: !!player,
  });

type FollowChange = { player: PlayerSummary; next: boolean };

/** Follows or unfollows a player. Their profile shows it at once, lists when it is done. */
export function useFollow() {
  const cache = useQueryClient();
  const { user } = useAuth();
  const viewer = user?.id ?? null;
  // Has to write under the very key that the status is read from. The id is made a string for
  // that, because 7 and "7" in a key are two entries.
  const show = ({ player, next }: FollowChange) =>
    setCached(cache, followStatusQuery(String(player.id), viewer).queryKey, { following: next });
  return useWrite({
    name: "follow",
    item: ({ player }: FollowChange) => player.id,
    mutationFn: ({ player: { id }, next }) =>
      next ? socialApi.follow(id) : socialApi.unfollow(id),
    // The returned function undoes the change by showing the opposite: after a follow it sets
    // `following` back to false.
    onPress(change) {
      show(change);
      return () => show({ ...change, next: !change.next });
    },
    // Takes the player out before adding them, so somebody already in the list is there once, at
    // the end. An unfollow stops after the first step.
    onSuccess(_, { player, next }) {
      const { queryKey } = followingQuery(viewer);
      changeCached(cache, { queryKey }, (people: PlayerSummary[]) => [
        ...people.filter(({ id }) => !isSameId(id, player.id)),
        ...(next ? [player] : []),
      ]);
      refreshAll(cache);
    },
  });
}
