import { queryOptions } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import type { FeedItem, PumperEntry, SocialPost } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { itemFrom, listFrom } from "@/lib/records";
import type { ItemRef } from "./feedItem";
import { readItem } from "./readItem";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    post: [id: string];
    clear: [id: string];
    upscore: [id: string];
    "my-posts": [userId: Id | null];
    "pumped-by": [type: string, id: string];
  }
}

/** What was deleted from here is null, and isn't asked for again while its page closes. */
const isThere = (id: string) => (query: { state: { data?: unknown } }) =>
  id !== "" && query.state.data !== null;

/** The record behind a post's own page; null once the post was deleted from here. */
export const postQuery = (id: string) =>
  queryOptions({
    queryKey: ["post", id],
    queryFn: async (): Promise<SocialPost | null> =>
      readItem(itemFrom((await socialApi.post(id)) as FeedItem)),
    enabled: isThere(id),
  });

const scoreItems = { clear: socialApi.clearById, upscore: socialApi.upscoreById };

export type ScoreItemType = keyof typeof scoreItems;

/** The record behind the page of a clear or an upscore; null once it was deleted from here. */
export const scoreItemQuery = (type: ScoreItemType, id: string) =>
  queryOptions({
    queryKey: [type, id],
    queryFn: async (): Promise<FeedItem | null> => readItem(itemFrom(await scoreItems[type](id))),
    enabled: isThere(id),
  });

/** Matches the own posts of whoever is signed in. */
export const OWN_POSTS_ROOT = ["my-posts"] as const;

export const readOwnPosts = async (userId: Id | undefined): Promise<SocialPost[]> =>
  listFrom((await socialApi.userPosts(String(userId))) as FeedItem[]).map(readItem);

export const ownPostsQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: [...OWN_POSTS_ROOT, userId ?? null],
    queryFn: () => readOwnPosts(userId),
    enabled: userId !== undefined,
  });

const pumpLists: Partial<Record<string, (id: string) => Promise<PumperEntry[]>>> = {
  post: socialApi.postPumps,
  upscore: socialApi.upscorePumps,
  clear: socialApi.clearPumps,
  weekly_challenge: socialApi.weeklyChallengePlayPumps,
};

const readPumper = recordReader<PumperEntry>({ username: text, avatar: text });

/** Who has pumped an item. Nothing but the four types can be pumped. */
export async function readPumpers({ type, id }: ItemRef) {
  const load = pumpLists[type];
  return load ? listFrom(await load(String(id))).map(readPumper) : [];
}

export const pumpedByQuery = (item: ItemRef) =>
  queryOptions({
    queryKey: ["pumped-by", item.type, String(item.id)],
    queryFn: () => readPumpers(item),
    staleTime: 15_000,
  });
