/*
 * Opens the comments on a feed item in a bottom sheet, with the composer as its footer. The thread
 * built from the item's type and id feeds both the list and the draft, so what is posted belongs
 * to the thread on show. While the sheet isn't visible, nothing is mounted and none of these hooks
 * run.
 */
import type { Id } from "@/api/address";
import { shortAge } from "@/lib/time/ages";
import { BottomSheet } from "@/ui/BottomSheet";
import { EmptyState } from "@/ui/states";
import { displayUsername } from "../people/systemAccount";
import { CommentList } from "./CommentList";
import type { CommentLook } from "./CommentRow";
import { Composer } from "./Composer";
import { itemThread, useCommentDraft } from "./queries";

const look: CommentLook = {
  source: "comments-sheet",
  // Falls back for an empty name as well as a missing one.
  name: (username) => displayUsername(username) || "anonymous",
  age: shortAge,
  avatar: 28,
  menu: 16,
  linksToProfile: true,
  pump: 15,
  pumpColor: "rgba(255,255,255,0.45)",
  replyOpacity: 0.9,
};

type CommentsSheetProps = {
  visible: boolean;
  itemType?: string;
  itemId?: Id;
  onClose: () => void;
  onPosted?: () => void;
};

/** The comments on an item of the feed. */
export const CommentsSheet = ({ visible, ...item }: CommentsSheetProps) =>
  visible && <OpenSheet {...item} />;

/**
 * Kept apart from the visibility check, so that closing the sheet unmounts its hooks and local
 * state.
 */
function OpenSheet({ itemType, itemId, onClose, onPosted }: Omit<CommentsSheetProps, "visible">) {
  const thread = itemThread(itemType, itemId);
  const draft = useCommentDraft(thread, { onPosted });
  return (
    <BottomSheet
      visible
      onClose={onClose}
      title="Comments"
      scroll={false}
      footer={<Composer draft={draft} />}
    >
      <CommentList
        thread={thread}
        look={look}
        onLeave={onClose}
        empty={<EmptyState title="No comments yet. Be the first." />}
      />
    </BottomSheet>
  );
}
