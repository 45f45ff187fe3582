/*
 * Fetches a player's posts with a single request and reads each one into a SocialPost, cached
 * under the player's id.
 */
import { queryOptions } from "@tanstack/react-query";
import type { SocialPost } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { parseImages } from "@/lib/jsonList";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "user-posts": [player: string];
  }
}

const readPost = recordReader<SocialPost>({
  content: text,
  youtube_url: text,
  // The cast only satisfies the type checker and converts nothing; making a list of the raw value
  // is left to parseImages.
  images: (value) => parseImages(value as string[]),
});

export const userPostsQuery = (player: string) =>
  queryOptions({
    queryKey: ["user-posts", player],
    queryFn: async () => listFrom(await socialApi.userPosts(player, 1)).map(readPost),
  });
