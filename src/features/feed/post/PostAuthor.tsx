/*
 * Heads a post's page with its author, its age and the content menu. The menu's target carries the
 * post's text for reports, and a way to delete only if the signed-in player wrote the post.
 */
import { isSameId } from "@/api/address";
import type { SocialPost } from "@/api/records/social";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { feedItemTarget } from "@/kit/moderation/reportTarget";
import { PersonRow } from "@/kit/people/PersonRow";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { postAge } from "../item/ages";
import { useDeletePost } from "../item/postDeletion";

type PostAuthorProps = {
  post: SocialPost;
  /** The post's text, for reports. */
  text: string;
};

/** The post's author and age, with the content menu. */
export function PostAuthor({ post, text }: PostAuthorProps) {
  const { id, user_id, username, created_at } = post;
  const { user } = useAuth();
  const deletePost = useDeletePost();
  // Decides whether the menu gets onDelete. The ids are compared through isSameId, as elsewhere
  // for ids, rather than with ===.
  const isOwn = isSameId(user_id, user?.id);
  // An empty user_avatar falls through to avatar as well, since || is used and not ??.
  return (
    <PersonRow
      person={{ username, avatar: post.user_avatar || post.avatar }}
      size={44}
      line={<Age of={created_at} by={postAge} />}
      action={
        <ContentMenuButton
          target={feedItemTarget(
            { type: "post", id, user_id, username, content: text },
            {
              source: "post-detail",
              onDelete: isOwn ? () => deletePost({ type: "post", id }) : undefined,
            },
          )}
          size={20}
          accessibilityLabel="More options for this post"
        />
      }
    />
  );
}
