import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { FeedItem, PumperEntry, SocialPost } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { recordsIn } from "@/lib/records";
import type { ItemRef } from "./feedItem";

/** The record behind a post's own page; null once the post has been deleted from here. */
export const postQuery = (id: string) =>
  queryOptions({
    queryKey: ["post", id],
    queryFn: (): Promise<SocialPost | null> => socialApi.post(id),
    enabled: id !== "",
  });

const scoreItems = { clear: socialApi.clearById, upscore: socialApi.upscoreById };

export type ScoreItemType = keyof typeof scoreItems;

/** The record behind the page of a clear or an upscore; null once it has been deleted from here. */
export const scoreItemQuery = (type: ScoreItemType, id: string) =>
  queryOptions({
    queryKey: [type, id],
    queryFn: (): Promise<FeedItem | null> => scoreItems[type](id),
    enabled: id !== "",
  });

/** Addresses the lists of own posts, whoever is signed in. */
export const OWN_POSTS_ROOT = ["my-posts"] as const;

export const ownPostsQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: [...OWN_POSTS_ROOT, userId ?? null],
    queryFn: async () => recordsIn(await socialApi.userPosts(String(userId))),
    enabled: userId !== undefined,
  });

const pumpLists: Partial<Record<string, (id: string) => Promise<PumperEntry[]>>> = {
  post: socialApi.postPumps,
  upscore: socialApi.upscorePumps,
  clear: socialApi.clearPumps,
  weekly_challenge: socialApi.weeklyChallengePlayPumps,
};

/** Who has pumped an item. Nobody can pump anything but the four types. */
export const pumpedByQuery = ({ type, id }: ItemRef) =>
  queryOptions({
    queryKey: ["pumped-by", type, String(id)],
    queryFn: async () => recordsIn(await pumpLists[type]?.(String(id))),
    staleTime: 15_000,
  });
