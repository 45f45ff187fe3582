import { pumbilityLabel } from "@/lib/labels";
import { Txt } from "@/ui/Txt";

type GainProps = { gain?: number; filledSlot?: boolean };

/** What a score did for its player's rating. */
export const Gain = ({ gain = 0, filledSlot }: GainProps) =>
  (gain > 0 || filledSlot) && (
    <Txt kind="caption" weight="700" color="accent" tabular>
      {gain > 0 ? pumbilityLabel(gain) : "into top 50"}
    </Txt>
  );
