import type { Play } from "@/api/records/plays";
import { Overlay } from "@/ui/Overlay";
import { ScoreCard } from "./ScoreCard";
import type { Replay } from "./shownPlay";

type ScoreCardSheetProps = {
  visible: boolean;
  data?: Play | null;
  onClose: () => void;
  /** Opens the play's video instead of the card. */
  onReplay?: (replay: Replay) => void;
};

/** The app's one view of a single play. */
export function ScoreCardSheet({ visible, data, onClose, onReplay }: ScoreCardSheetProps) {
  return (
    <Overlay visible={visible} onClose={onClose} dim={0.88} edgeToEdge>
      {data && <ScoreCard play={data} onClose={onClose} onReplay={onReplay} />}
    </Overlay>
  );
}
