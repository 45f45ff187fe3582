import { Txt } from "@/ui/Txt";
import { placeMark } from "../week";

/** Before a player in a list: a medal, or "#4". */
export const PlaceMark = ({ rank }: { rank: unknown }) => (
  <Txt kind="label" weight="800" color="textMuted" align="center" tabular style={{ minWidth: 28 }}>
    {placeMark(rank)}
  </Txt>
);
