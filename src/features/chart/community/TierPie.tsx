/*
 * Draws the tier votes as a pie, one slice per tier in the order given.
 */
import Svg, { Circle, Path } from "react-native-svg";
import type { TierVoteShare } from "@/api/records/songs";
import { slicePath, tierColor } from "./tiers";

type TierPieProps = {
  /** Only tiers with votes. */
  tiers: readonly TierVoteShare[];
  size?: number;
};

export function TierPie({ tiers, size = 108 }: TierPieProps) {
  const r = size / 2;
  // An arc over a full turn ends where it began, and SVG draws nothing for that, so a lone tier
  // becomes a circle.
  const [only] = tiers;
  // Shares of 0.5, 0.25 and 0.25 start at 0, 0.5 and 0.75.
  const startOf = (index: number) =>
    tiers.slice(0, index).reduce((sum, { share }) => sum + share, 0);
  return (
    <Svg width={size} height={size}>
      {only && tiers.length === 1 ? (
        <Circle cx={r} cy={r} r={r} fill={tierColor(only.tier_name)} />
      ) : (
        tiers.map(({ tier_name, share }, index) => (
          <Path
            key={tier_name}
            d={slicePath(r, r, r, startOf(index), share)}
            fill={tierColor(tier_name)}
          />
        ))
      )}
    </Svg>
  );
}
