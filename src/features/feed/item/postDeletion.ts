import { useQueryClient } from "@tanstack/react-query";
import { useNavigation, useRoute } from "expo-router";
import { type Id, isSameId } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { ifThere } from "@/api/client";
import { lookWhether } from "@/api/lostAnswers";
import type { FeedItem } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { itemThread } from "@/kit/comments/queries";
import type { ReportTarget } from "@/kit/moderation/reportTarget";
import { links } from "@/shell/links";
import { goBack } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { notifyFailure } from "@/ui/dialogs";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import { changeCopies } from "./copies";
import { FEED_QUERY_ROOT, type ItemRef } from "./feedItem";

type Request = (id: string) => Promise<unknown>;

const requests: Partial<Record<string, { remove: Request; load: Request }>> = {
  post: { remove: socialApi.deletePost, load: socialApi.post },
  upscore: { remove: socialApi.deleteUpscore, load: socialApi.upscoreById },
  clear: { remove: socialApi.deleteClear, load: socialApi.clearById },
};

const keyOf = ({ type, id }: ItemRef) => `${type} ${id}`;

export const useIsDeletingPost = (item: ItemRef) => useIsWriting("delete-post", keyOf(item));

/** Deletes a post, an upscore or a clear without asking, and leaves its own page if that is open. */
export function useDeletePost() {
  const client = useQueryClient();
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const { write } = useWrite({
    name: "delete-post",
    item: keyOf,
    nowOrNever: true,
    mutationFn: async ({ type, id }) => {
      const request = requests[type];
      if (!request) throw new Error(`Cannot delete item of type ${type}`);
      return request.remove(String(id));
    },
    // The feed isn't read anew while it is open, and would go on showing it.
    recover: ({ type, id }) =>
      lookWhether(
        async () => requests[type] && ifThere(requests[type].load(String(id))),
        (found) => found === null,
      ),
    onSuccess(_, item) {
      changeCopies(client, item, () => null);
      client.setQueryData(itemThread(item.type, item.id).queryKey, null);
      refreshAll(client);
      // The items behind it have moved up: one would be missing between this page and the next.
      void client.invalidateQueries({ queryKey: FEED_QUERY_ROOT });
      const pageId = (params as { id?: Id } | undefined)?.id;
      const isOwnPage = name === `${item.type}/[id]` && isSameId(pageId, item.id);
      if (isOwnPage && navigation.isFocused()) goBack(links.feed());
    },
    onError: (error) => notifyFailure("Could not delete post", error),
  });
  return write;
}

/** The content menu's delete action for an item of the feed; empty if the viewer can't delete it there. */
export function useDeleteFeedPost(
  item: Pick<FeedItem, "type" | "id" | "user_id" | "post_kind">,
): Partial<ReportTarget> {
  const { user } = useAuth();
  const deletePost = useDeletePost();
  const isOwn = isSameId(item.user_id, user?.id);
  // Players can't delete the recaps that the service writes in their name.
  if (!isOwn || !requests[item.type] || item.post_kind === "weekly_challenge_personal") return {};
  return {
    onDelete: () => deletePost({ type: item.type, id: item.id }),
    deleteLabel: "Delete post",
    deleteTitle: "Delete this post?",
    deleteMessage:
      "This removes the public post, including its pumps and comments. Your song scores, results and play history will be kept. This cannot be undone.",
  };
}
