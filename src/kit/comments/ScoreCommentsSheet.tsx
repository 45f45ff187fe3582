/*
 * Shows the comments on one play in a bottom sheet, with a composer in its footer for a signed-in
 * viewer. The outer component mounts the inner one only while `visible` is true, so a closed sheet
 * runs none of the hooks. The draft and the list get the same thread, whose query key names both
 * the cached comments and the kept text.
 */
import { type Id, isSameId } from "@/api/address";
import { weekAge } from "@/lib/time/ages";
import { useAuth } from "@/shell/session";
import { BottomSheet } from "@/ui/BottomSheet";
import { Column } from "@/ui/Row";
import { EmptyState, Notice } from "@/ui/states";
import { authorName } from "../people/authorName";
import { CommentList } from "./CommentList";
import type { CommentLook } from "./CommentRow";
import { Composer } from "./Composer";
import { playThread, useCommentDraft } from "./queries";

const look: CommentLook = {
  source: "score-comments",
  name: (username) => authorName(username, "unknown"),
  age: weekAge,
  avatar: 32,
  menu: 14,
  framed: true,
};

type ScoreCommentsSheetProps = {
  playId: Id;
  visible: boolean;
  onClose: () => void;
  /** Names the play: its song, grade and score. */
  contextLine?: string;
};

/** The comments on a play, opened from its score card. */
export const ScoreCommentsSheet = ({ visible, ...play }: ScoreCommentsSheetProps) =>
  visible && <OpenSheet {...play} />;

function OpenSheet({ playId, onClose, contextLine }: Omit<ScoreCommentsSheetProps, "visible">) {
  const { user } = useAuth();
  const thread = playThread(playId);
  // No `parentId` is given, and the `post` of a play's thread takes nothing but the text, so what
  // is sent from here is never a reply.
  const draft = useCommentDraft(thread, { fallbackError: "Failed to post." });
  return (
    <BottomSheet
      visible
      onClose={onClose}
      title="Comments"
      subtitle={contextLine}
      dim={0.6}
      maxHeight="88%"
      scroll={false}
      footer={
        user && (
          <Column gap="m">
            {!!draft.error && <Notice text={draft.error} />}
            <Composer draft={draft} singleLine hideError />
          </Column>
        )
      }
    >
      <CommentList
        thread={thread}
        look={look}
        canDelete={({ user_id }) => isSameId(user_id, user?.id)}
        empty={<EmptyState title="No comments yet" body="Be the first to react to this play." />}
      />
    </BottomSheet>
  );
}
