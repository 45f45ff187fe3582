import type { Play } from "@/api/records/plays";
import { Overlay } from "@/ui/Overlay";
import { type OnReplay, ScoreCard } from "./ScoreCard";

type ScoreCardSheetProps = {
  visible: boolean;
  data?: Play | null;
  onClose: () => void;
  /** Shows the play's video; it is called right before `onClose`. */
  onReplay?: OnReplay;
};

/** The one card on which the app shows a single play. */
export function ScoreCardSheet({ visible, data, onClose, onReplay }: ScoreCardSheetProps) {
  return (
    <Overlay visible={visible} onClose={onClose} dim={0.88}>
      {data && <ScoreCard play={data} onClose={onClose} onReplay={onReplay} />}
    </Overlay>
  );
}
