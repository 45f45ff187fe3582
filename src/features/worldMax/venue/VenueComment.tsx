/*
 * Draws a comment and, indented below it, its replies, by rendering itself once for each reply
 * until a comment has none to show. `authorOf` is exported so that `Discussion` filters the top
 * level by the same author id.
 */
import { StyleSheet } from "react-native";
import type { WorldMaxComment } from "@/api/records/worldMax";
import { type CommentLook, CommentRow } from "@/kit/comments/CommentRow";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { authorName } from "@/kit/people/authorName";
import { Column } from "@/ui/Row";
import { reportAge } from "../labels";

export const authorOf = (comment: WorldMaxComment) => comment.user_id;

const look: CommentLook = {
  source: "world-max-discussion",
  name: authorName,
  age: reportAge,
  avatar: 34,
  menu: 14,
};

/** A comment with the replies to it, at any depth. */
export function VenueComment({ comment }: { comment: WorldMaxComment }) {
  const { replies, ...own } = comment;
  // Replies are reached only through their parent, so hiding a comment hides the whole branch
  // under it.
  const shown = useHideBlocked(replies, authorOf);
  return (
    <Column gap="m">
      <CommentRow look={look} kind="world_max_venue" comment={own} />
      {shown.length > 0 && (
        <Column gap="m" style={styles.replies}>
          {shown.map((reply) => (
            <VenueComment key={reply.id} comment={reply} />
          ))}
        </Column>
      )}
    </Column>
  );
}

/**
 * The margin adds up with depth: a reply to a reply sits 84 in from the first comment.
 */
const styles = StyleSheet.create({ replies: { marginLeft: 42 } });
