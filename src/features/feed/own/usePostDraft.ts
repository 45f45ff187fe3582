import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { FeedItem, SocialPost } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { asRecord } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { FEED_QUERY_ROOT } from "../item/feedItem";
import { OWN_POSTS_ROOT, ownPostsQuery, readOwnPosts } from "../item/queries";
import { readItem } from "../item/readItem";
import { asSent, emptyDraft, hasContent, type PostDraft, withoutSentPost } from "./draft";

const drafts = createDrafts("post", emptyDraft);

const withPost = (posts: readonly SocialPost[], post: SocialPost) =>
  posts.some(({ id }) => isSameId(id, post.id)) ? posts : [post, ...posts];

/** The player's unsent post, and how it is sent. */
export function usePostDraft() {
  const client = useQueryClient();
  const { ensureGuidelinesAccepted } = useModeration();
  const { user } = useAuth();
  const [draft, setDraft] = useDraft(drafts, user?.id);
  const { write, isPending, error, editing, forgetPress } = useMake({
    name: "write-post",
    // Whether the row for the link is open says nothing about the post.
    identity: ({ text, photos, link }) => [text, photos, link],
    failureTitle: "Could not post",
    async mutationFn({ text, photos, link }: PostDraft): Promise<SocialPost | undefined> {
      const response = await socialApi.createPost({
        content: text.trim(),
        images: photos.map(({ upload }) => upload),
        youtubeUrl: link.trim(),
      });
      const post = asRecord(response as FeedItem);
      // An answer with no more than the id would stand in the list as an empty post.
      return post?.id && post.created_at ? readItem(post) : undefined;
    },
    recover: ({ text, photos }) =>
      lookForNew(
        knownBefore(client.getQueryState(ownPostsQuery(user?.id).queryKey)),
        () => readOwnPosts(user?.id),
        ({ content, images }) =>
          (content ?? "").trim() === text.trim() && (images?.length ?? 0) === photos.length,
      ),
    onSuccess(post, sent) {
      setDraft((now) => withoutSentPost(now, sent));
      if (post) {
        changeCached(client, { queryKey: OWN_POSTS_ROOT }, (posts: readonly SocialPost[]) =>
          withPost(posts, post),
        );
      }
      refreshAll(client);
      // Unlike the posts of others, one's own may move what is being read.
      void client.invalidateQueries({ queryKey: FEED_QUERY_ROOT });
    },
  });
  return {
    draft,
    setDraft: editing((change: (now: PostDraft) => PostDraft) => {
      setDraft(change);
      if (!hasContent(draftOf(drafts, user?.id))) forgetPress();
    }),
    /** Not an edit: what was sent is still what stands there. */
    showLink: (linkOpen: boolean) => setDraft((now) => ({ ...now, linkOpen })),
    async send() {
      if (await ensureGuidelinesAccepted()) write(asSent(draft));
    },
    sending: isPending,
    error: error && errorText(error, "Could not post. Please try again."),
  };
}
