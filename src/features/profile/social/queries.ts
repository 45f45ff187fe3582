import { queryOptions } from "@tanstack/react-query";
import type { ProfileActivityItem } from "@/api/records/profile";
import type { SocialPost } from "@/api/records/social";
import { authApi, socialApi } from "@/api/registry";
import { parseImages } from "@/lib/jsonList";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "user-posts": [player: string];
    "user-activity": [player: string, viewer: string];
  }
}

const readPost = recordReader<SocialPost>({
  content: text,
  youtube_url: text,
  images: (value) => parseImages(value as string[]),
});

export const userPostsQuery = (player: string) =>
  queryOptions({
    queryKey: ["user-posts", player],
    queryFn: async () => listFrom(await socialApi.userPosts(player, 1)).map(readPost),
  });

const readActivity = recordReader<ProfileActivityItem>({
  type: text,
  category: text,
  message: text,
});

export const userActivityQuery = (player: string, viewer = "") =>
  queryOptions({
    queryKey: ["user-activity", player, viewer],
    queryFn: async () => listFrom(await authApi.getUserActivity(player)).map(readActivity),
  });
