import { Pill } from "@/ui/Pill";

/** A play's place among the best 100 on its chart. Draws nothing for plays outside of them. */
export function TopRankPill({ rank }: { rank: unknown }) {
  return typeof rank === "number" && rank > 0 && <Pill color="#FFE06B">{`TOP #${rank}`}</Pill>;
}
