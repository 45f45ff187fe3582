/*
 * Reads the comments of a post and gives each a name and a text to show, whatever the service left
 * out. `commentsQuery` caches the finished comments under the post's id, so the screens needn't
 * handle gaps themselves.
 */
import { queryOptions } from "@tanstack/react-query";
import type { InstagramComment } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

const readComment = recordReader<InstagramComment>({ username: text, text });

/** Who has written a comment that comes without a name. */
export const unnamed = "instagram_user";

/**
 * `||` and not `??`, so an empty name or text is replaced just like a missing one.
 */
export const fetchComments = async (postId: string) =>
  recordsIn(recordFrom(await instagramApi.comments(postId)).comments)
    .map(readComment)
    .map((comment) => ({
      ...comment,
      username: comment.username || unnamed,
      text: comment.text || "(No text)",
    }));

export type PostComment = Awaited<ReturnType<typeof fetchComments>>[number];

/** The latest comments on one of the venue's posts. */
export const commentsQuery = (postId: string) =>
  queryOptions({
    queryKey: ["instagram", "media", postId, "comments"],
    queryFn: () => fetchComments(postId),
    staleTime: 10_000,
  });
