import { useIsFocused } from "expo-router";
import { useState } from "react";
import { Overlay } from "@/ui/Overlay";
import { OnDarkGround } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { OwnerStories } from "./OwnerStories";
import { reelQuery } from "./queries";
import { neighbourOf, stepFrom } from "./steps";

type StoryViewerProps = {
  /** Whose stories are shown; without it the viewer is closed. */
  userId?: string;
  /** All who have stories, in order. */
  userIds?: readonly string[];
  onChangeUser?: (userId: string) => void;
  onClose: () => void;
};

export const StoryViewer = ({ userId, ...props }: StoryViewerProps) =>
  userId ? <OpenViewer userId={userId} {...props} /> : null;

/** Keeps its place while another page covers the one that it was opened on, and isn't there meanwhile. */
function OpenViewer(props: StoryViewerProps & { userId: string }) {
  const { userId, userIds: owners = [], onChangeUser, onClose } = props;
  const [index, setIndex] = useState(0);
  const isFocused = useIsFocused();
  // Loaded ahead, so that one player's stories follow the other's without a pause.
  const nextOwner = neighbourOf(userId, owners, 1);
  const next = usePageQuery({ ...reelQuery(nextOwner ?? ""), enabled: !!nextOwner });
  function move(direction: 1 | -1, from: { index: number; count: number }) {
    const step = stepFrom({ ...from, owner: userId, owners }, direction);
    if (step === "close") onClose();
    else if (step !== "stay") {
      setIndex("story" in step ? step.story : 0);
      if ("owner" in step) onChangeUser?.(step.owner);
    }
  }
  return (
    <OnDarkGround>
      <Overlay
        visible={isFocused}
        onClose={onClose}
        dismissOnBackdrop={false}
        dim={1}
        placement="top"
        edgeToEdge
      >
        <OwnerStories
          key={userId}
          userId={userId}
          index={index}
          following={next.data?.stories[0]}
          onMove={move}
          onClose={onClose}
        />
      </Overlay>
    </OnDarkGround>
  );
}
