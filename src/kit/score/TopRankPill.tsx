import { readNumber } from "@/lib/numbers";
import { Pill } from "@/ui/Pill";

/** A play's place in the player's top 100. Draws nothing for plays outside of it. */
export function TopRankPill({ rank }: { rank: unknown }) {
  const place = readNumber(rank);
  return place > 0 && <Pill color="#FFE06B">{`TOP #${place}`}</Pill>;
}
