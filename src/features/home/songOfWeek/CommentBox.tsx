/*
 * Lets a signed-in player write under a pick and asks anyone else to sign in. The reply state
 * comes from outside and feeds the draft, so choosing a comment to answer changes both the parent
 * that the draft is made with and the words shown here. The same `cancel` serves the player who
 * gives up a reply and the draft once it has sent.
 */
import { StyleSheet, View } from "react-native";
import { unanswered } from "@/api/lostAnswers";
import { Composer } from "@/kit/comments/Composer";
import { type CommentThread, useCommentDraft } from "@/kit/comments/queries";
import { ReplyingTo } from "@/kit/comments/ReplyingTo";
import { useAuth } from "@/shell/session";
import { space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Reply } from "./useReply";

type CommentBoxProps = {
  thread: CommentThread;
  reply: Reply;
  /** What the system bar covers. */
  bottom: number;
};

/** Stays below the page, wherever that is scrolled to. */
export function CommentBox({ thread, reply, bottom }: CommentBoxProps) {
  const styles = useThemedStyles(makeStyles);
  const { user } = useAuth();
  const { parentId, name, cancel } = reply;
  // Passing `cancel` as `onSent` ends the reply, so that the next comment doesn't go to the same
  // parent.
  const draft = useCommentDraft(thread, {
    parentId,
    fallbackError: "Comment failed",
    onSent: cancel,
  });
  // The inset adds to the gap: with a `bottom` of 0, `space.s` remains. `hideError` goes with the
  // notice above the composer, which already shows the error.
  return (
    <View style={[styles.box, { paddingBottom: bottom + space.s }]}>
      {name && <ReplyingTo username={name} onCancel={cancel} />}
      {draft.error && (
        <Notice
          title={draft.error === unanswered.message ? undefined : "Comment failed"}
          text={draft.error}
        />
      )}
      {user ? (
        <Composer
          draft={draft}
          maxLength={null}
          placeholder={name ? "Write a reply…" : "Add a comment…"}
          sendWord="Post"
          hideError
        />
      ) : (
        <Txt color="textMuted">Sign in to comment on this pick.</Txt>
      )}
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      gap: space.s,
      paddingHorizontal: space.l,
      paddingTop: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
      backgroundColor: theme.card,
    },
  });
