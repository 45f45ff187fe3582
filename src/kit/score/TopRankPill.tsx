import { Pill } from "@/ui/Pill";

/** A play's place in the player's top 100. Draws nothing for plays outside of it. */
export function TopRankPill({ rank }: { rank: unknown }) {
  return typeof rank === "number" && rank > 0 && <Pill color="#FFE06B">{`TOP #${rank}`}</Pill>;
}
