/*
 * Shows the post under moderation and switches commenting on it on or off. A press starts the
 * write; on success the banner is told, the cached media list is changed at once and then fetched
 * again. The switch is drawn from the `post` prop, so it moves when that list changes and not at
 * the press.
 */
import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookForChanged, readPresent } from "@/api/lostAnswers";
import type { InstagramMedia } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { errorText } from "@/lib/errors";
import { Column, Row } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import { useWrite } from "@/ui/useWrite";
import { instagramMediaQuery } from "../../media/queries";
import { mediaPreview, mediaTitle } from "../../media/rules";
import { PostPicture } from "../PostPicture";

type ChosenPostProps = { post: InstagramMedia; tell: AdminWrites["tell"] };

/**
 * An absent or null flag counts as open. The switch and the recovery check both use this, so they
 * cannot disagree about such a post.
 */
const isOpen = ({ comment_enabled }: InstagramMedia) => !!(comment_enabled ?? true);
/**
 * Serves as the title of the failure and as the fallback for an error without a text of its own.
 */
const failed = "Could not change commenting for this post.";

/** What the comments are about, and whether there may be more of them. */
export function ChosenPost({ post, tell }: ChosenPostProps) {
  const { id, comments_count, like_count, timestamp } = post;
  const client = useQueryClient();
  const { queryKey } = instagramMediaQuery;
  // `item` ties the write to this post.
  const { write, isPending } = useWrite({
    name: "instagram-commenting",
    item: id,
    nowOrNever: true,
    failureTitle: failed,
    mutationFn: (on: boolean) => instagramApi.setMediaCommentsEnabled(id, on),
    // For a write whose answer was lost: the media are read again, and the write counts as done if
    // this post now has the requested setting.
    recover: (on) =>
      lookForChanged(
        () => readPresent(client, instagramMediaQuery),
        id,
        (now) => isOpen(now) === on,
      ),
    // The second argument is the value that was requested. It is used for the message and the
    // cache, since the answer itself is ignored.
    onSuccess(_, on) {
      tell({
        message: on ? "Comments enabled for this post." : "New comments disabled for this post.",
      });
      // Only the matching post is copied with the new flag; the others keep their identity.
      // Without this step the switch would show the old setting until the refetch is back.
      changeCached<InstagramMedia[]>(client, { queryKey, exact: true }, (posts) =>
        posts.map((each) => (isSameId(each.id, id) ? { ...each, comment_enabled: on } : each)),
      );
      // Not returned or awaited, so the success handler ends without waiting for the refetch.
      void client.invalidateQueries({ queryKey });
    },
    onError: (error) => tell({ error: errorText(error, failed) }),
    isTold: true,
  });
  return (
    <>
      <Row gap="m" align="flex-start">
        {!!mediaPreview(post) && <PostPicture media={post} size={84} />}
        <Column fill gap="xs">
          <Txt kind="label" numberOfLines={3}>
            {mediaTitle(post)}
          </Txt>
          <Txt kind="small" color="textMuted">
            {`${comments_count ?? 0} comments · ${like_count ?? 0} likes · ${formatAdminDate(timestamp, false)}`}
          </Txt>
        </Column>
      </Row>
      <SwitchRow
        label="Allow new comments"
        on={isOpen(post)}
        disabled={isPending}
        onChange={(on) => {
          // Reports neither a message nor an error before the write starts, so that the outcome of
          // an earlier change does not pass for that of this one.
          tell({});
          write(on);
        }}
      />
    </>
  );
}
