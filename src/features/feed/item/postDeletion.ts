import { type Mutation, useMutation, useQueryClient } from "@tanstack/react-query";
import { router, useNavigation, useRoute } from "expo-router";
import type { Id } from "@/api/address";
import type { FeedItem } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import type { ReportTarget } from "@/kit/moderation/reportTarget";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { notify } from "@/ui/dialogs";
import { removeDeletedPostFromCache } from "./deletedPosts";
import { type ItemRef, isSameItem } from "./feedItem";

const requests: Partial<Record<string, (id: string) => Promise<unknown>>> = {
  post: socialApi.deletePost,
  upscore: socialApi.deleteUpscore,
  clear: socialApi.deleteClear,
};

const mutationKey = ["delete-post"];

/** Deletes a post, an upscore or a clear without a question, and leaves its own page if that is open. */
export function useDeletePost() {
  const cache = useQueryClient();
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const { mutate } = useMutation({
    mutationKey,
    mutationFn: async ({ type, id }: ItemRef) => {
      const request = requests[type];
      if (!request) throw new Error(`Cannot delete item of type ${type}`);
      return request(String(id));
    },
    async onSuccess(_, item) {
      await removeDeletedPostFromCache(cache, item);
      const pageId = (params as { id?: Id } | undefined)?.id;
      const isOwnPage = name === `${item.type}/[id]` && String(pageId) === String(item.id);
      if (!isOwnPage || !navigation.isFocused()) return;
      if (router.canGoBack()) router.back();
      else openPath(links.feed());
    },
    onError: (error) => notify("Could not delete post", errorText(error, "Please try again.")),
  });
  return (item: ItemRef) => {
    const running = cache.isMutating({
      mutationKey,
      predicate: ({ state }: Mutation) => isSameItem(state.variables as ItemRef, item),
    });
    if (!running) mutate(item);
  };
}

/** The content menu's offer to delete an item of the feed; empty for what the viewer can't delete there. */
export function useDeleteFeedPost(
  item: Pick<FeedItem, "type" | "id" | "user_id" | "post_kind">,
): Partial<ReportTarget> {
  const { user } = useAuth();
  const deletePost = useDeletePost();
  const isOwn = !!user && String(item.user_id) === String(user.id);
  // A recap that the service wrote in the player's name stays.
  if (!isOwn || !requests[item.type] || item.post_kind === "weekly_challenge_personal") return {};
  return {
    onDelete: () => deletePost({ type: item.type, id: item.id }),
    deleteLabel: "Delete post",
    deleteTitle: "Delete this post?",
    deleteMessage:
      "This removes the public post, including its pumps and comments. Your song scores, results and play history will be kept. This cannot be undone.",
  };
}
