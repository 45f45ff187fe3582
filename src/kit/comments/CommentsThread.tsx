/*
 * Shows an item's comments on its page, with one composer that stands in either of two places.
 * With nobody answered it is above the list; once a comment is being answered, it moves into a box
 * among the rows. The reply target drives this: it sets the draft's parent, places the box and is
 * cleared after sending or by the cancel button. The draft belongs to the thread component, not to
 * the box, and serves both places.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { StyleSheet, type TextInputInstance, View, type ViewInstance } from "react-native";
import { type Id, isSameId } from "@/api/address";
import { shortAge } from "@/lib/time/ages";
import { Card } from "@/ui/Card";
import { focusField } from "@/ui/focusField";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { authorName } from "../people/authorName";
import { displayUsername } from "../people/systemAccount";
import { type CommentLook, CommentRow } from "./CommentRow";
import { Composer } from "./Composer";
import { conversationOf, type ReplyTarget, replyBoxIndex } from "./comments";
import { draftItem, itemThread, useCommentDraft, useComments, useDeleteComment } from "./queries";
import { useOwnCommentInView } from "./useOwnCommentInView";
import { useReplyTarget } from "./useReplyTarget";

const look: CommentLook = {
  source: "comments-thread",
  name: (username) => displayUsername(username) || "anonymous",
  age: shortAge,
  avatar: 28,
  menu: 15,
  linksToProfile: true,
  replyOpacity: 0.95,
};

type CommentsThreadProps = {
  itemType: string;
  itemId: Id;
  /** Without frame and heading. */
  bare?: boolean;
  onPosted?: () => void;
};

/** The comments below an item on its own page, where people can reply to them. */
export function CommentsThread(props: CommentsThreadProps) {
  const { itemType, itemId, bare, onPosted } = props;
  const thread = itemThread(itemType, itemId);
  const { query, comments } = useComments(thread);
  const deleteComment = useDeleteComment(thread);
  // The target comes from a hook that is given the draft's item, and may be set before anybody
  // taps Reply here. Then isChosenNow is still false and the field doesn't take the focus.
  const [answered, setAnswered] = useReplyTarget(draftItem(thread));
  /** The keyboard doesn't open by itself on a page that has just been opened. */
  const [isChosenNow, setChosenNow] = useState(false);
  const draft = useCommentDraft(thread, {
    parentId: answered && conversationOf(answered),
    // Clears the target only if it is still the one this callback was made with. If a reply to
    // comment 7 is being sent and the reader picks comment 9 meanwhile, the box for 9 stays.
    onSent: () => setAnswered((now) => (now === answered ? undefined : now)),
    onPosted,
  });

  const end = useRef<ViewInstance>(null);
  // Skipped while the field holds text, so that the page doesn't move under somebody who is
  // typing.
  const showOwn = useOwnCommentInView(
    comments,
    () => end.current && !draft.text && scrollTo(end.current, space.l),
  );
  // Without a dependency list this runs after every render. The thread has no scroll view of its
  // own whose size change could trigger it.
  useEffect(showOwn);

  const field = useRef<TextInputInstance>(null);
  const reply = ({ id, parent_id, username }: ReplyTarget) => {
    // Choosing the same comment again leaves the box as it is, so autoFocus would not act and the
    // field is focused by hand.
    if (isSameId(id, answered?.id)) return focusField(field.current);
    setChosenNow(true);
    setAnswered({ id, parent_id, username });
  };
  // One row for each comment, in the same order. The box is put in afterwards by an index into
  // comments, which would be wrong if rows were filtered or sorted here.
  const rows = comments.map((comment) => (
    <CommentRow
      key={String(comment.id)}
      look={look}
      kind={itemType}
      comment={comment}
      onReply={reply}
      onDelete={itemType === "event" && comment.can_delete ? deleteComment : undefined}
    />
  ));
  if (answered) {
    const name = authorName(answered.username, "comment");
    // An index of 3 puts the box after the first three rows. Its key holds the target's id, so
    // that choosing another comment mounts a new field and autoFocus acts again.
    rows.splice(
      replyBoxIndex(comments, answered),
      0,
      <ReplyBox key={`reply to ${answered.id}`} name={name} onCancel={() => setAnswered(undefined)}>
        <Composer
          autoFocus={isChosenNow}
          draft={draft}
          inputRef={field}
          placeholder={`Reply to ${name}…`}
          longPlaceholder
        />
      </ReplyBox>,
    );
  }

  // Emptiness is judged by rows, not comments: an open reply box counts as a row, and the empty
  // state must not take its place.
  const content = (
    <>
      {!answered && <Composer draft={draft} />}
      <QueryView
        query={query}
        errorText="Failed to load comments"
        isEmpty={() => !rows.length}
        empty={<EmptyState title="No comments yet. Be the first." />}
      >
        {() => (
          <Settled gap={bare ? "l" : "m"} ids={comments.map(({ id }) => id)}>
            <InTurn>{rows}</InTurn>
          </Settled>
        )}
      </QueryView>
      <View ref={end} style={endMark} />
    </>
  );
  if (bare) return <Column gap="l">{content}</Column>;
  // Counts comments only, never the reply box. With none, the heading is just the word.
  const count = comments.length ? ` · ${comments.length}` : "";
  return <Card eyebrow={`COMMENTS${count}`}>{content}</Card>;
}

/** Takes no room, nor a gap. */
const endMark = { position: "absolute", bottom: 0 } as const;

type ReplyBoxProps = { name: string; onCancel: () => void; children: ReactNode };

/** Holds the composer right below the conversation that it continues. */
function ReplyBox({ name, onCancel, children }: ReplyBoxProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.reply}>
      <Row gap="s">
        <IconSymbol name="arrowshape.turn.up.left" size={14} color="accent" />
        <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.answered}>
          Replying to{" "}
          <Txt kind="small" weight="700">
            {name}
          </Txt>
        </Txt>
        <IconButton icon="xmark" label="Cancel reply" size={14} box={28} onPress={onCancel} />
      </Row>
      {children}
    </View>
  );
}

/**
 * The margin of 36 is the one that CommentRow gives to replies, so the box lines up with them.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    reply: {
      marginLeft: 36,
      paddingLeft: space.m,
      gap: space.xs,
      borderLeftWidth: 2,
      borderLeftColor: theme.accent,
    },
    answered: { flex: 1 },
  });
