/*
 * Shows one comment with its author, age and text, and below these the actions that the viewer
 * has. What the actions do is decided by the caller, apart from the content menu, which gets its
 * target here. The exported component merely wraps `Content` in a boundary.
 */
import type { Comment } from "@/api/records/moderation";
import { isSaved } from "@/kit/comments/comments";
import { useIsDeleting } from "@/kit/comments/queries";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { commentTarget } from "@/kit/moderation/reportTarget";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { Age } from "@/ui/Age";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { formatRelative } from "./conversations";

/**
 * Without `onDelete` there is no Delete button, so the caller must pass it just to those who may
 * delete.
 */
type PickCommentProps = { comment: Comment; onReply: () => void; onDelete?: () => void };

/**
 * `Content` is a component of its own so that its hooks and its whole rendering run below the
 * boundary, not beside it.
 */
export const PickComment = (props: PickCommentProps) => (
  <QuietBoundary>
    <Content {...props} />
  </QuietBoundary>
);

function Content({ comment, onReply, onDelete }: PickCommentProps) {
  const { id, username, avatar, content, created_at } = comment;
  // Looked up by this comment's id, so one deletion doesn't make the other rows' buttons busy.
  const isDeleting = useIsDeleting("song_of_week", id);
  const name = authorName(username);
  // The name may shrink, so a long one is cut short and the age beside it keeps its place. Reply,
  // Delete and the menu wait for `isSaved`, while the text itself shows without it. The automatic
  // left margin pushes the menu to the far end of the row, whether or not Delete is there.
  return (
    <Row gap="s" align="flex-start">
      <PlayerAvatar username={username} image={avatar} size={32} letterOf={username || "?"} />
      <Column fill gap="xxs">
        <Row gap="s">
          <Txt kind="small" weight="700" numberOfLines={1} style={{ flexShrink: 1 }}>
            {name}
          </Txt>
          <Age of={created_at} by={formatRelative} />
        </Row>
        <Txt kind="label" weight="400">
          {content}
        </Txt>
        {isSaved(comment) && (
          <Row gap="l">
            <Press label={`Reply to ${name}`} hitSlop={12} onPress={onReply}>
              <Txt kind="small" weight="700" color="textMuted">
                Reply
              </Txt>
            </Press>
            {onDelete && (
              <Press label="Delete comment" hitSlop={12} busy={isDeleting} onPress={onDelete}>
                <Txt kind="small" weight="700" color="danger">
                  Delete
                </Txt>
              </Press>
            )}
            <ContentMenuButton
              target={commentTarget("song_of_week", comment, { source: "song-of-week" })}
              size={14}
              style={{ marginLeft: "auto" }}
              accessibilityLabel="More options for this comment"
            />
          </Row>
        )}
      </Column>
    </Row>
  );
}
