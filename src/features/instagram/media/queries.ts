/*
 * Defines the cached queries for the account's media and for the saved replies. Both unwrap a list
 * from the service's answer and pass each entry through a record reader before it is cached, and
 * both keep the order in which the entries came.
 */
import { queryOptions } from "@tanstack/react-query";
import type { InstagramMedia, InstagramSavedReply } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

const readPost = recordReader<InstagramMedia>({
  caption: text,
  media_type: text,
  media_product_type: text,
  media_url: text,
  thumbnail_url: text,
});

/** The account's latest posts, Reels and Stories. */
export const instagramMediaQuery = queryOptions({
  queryKey: ["instagram", "media"],
  queryFn: async () => recordsIn(recordFrom(await instagramApi.media()).media).map(readPost),
});

const readReply = recordReader<InstagramSavedReply>({ title: text, shortcut: text, content: text });

/**
 * Exported apart from its query, so the replies can also be fetched without going through the
 * cache.
 */
export const fetchSavedReplies = async () =>
  recordsIn(recordFrom(await instagramApi.savedReplies()).replies).map(readReply);

/** The answers that the administrators share, in the service's order. */
export const savedRepliesQuery = queryOptions({
  queryKey: ["instagram", "saved-replies"],
  queryFn: fetchSavedReplies,
});
