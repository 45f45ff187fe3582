/*
 * Draws one step of the membership-time ladder by handing a tier to LadderRow in the fixed gold,
 * with the arrival date added on the tier that comes next.
 */
import type { BeltLadder, TenureTier } from "@/api/records/loyalty";
import { Txt } from "@/ui/Txt";
import { LadderRow } from "./LadderRow";
import { gold, useBeltColor } from "./useBeltColor";
import { longDate } from "./words";

type TenureRowProps = { tier: TenureTier; next: BeltLadder["next_tenure"]; isLast: boolean };

export function TenureRow({ tier, next, isLast }: TenureRowProps) {
  const { ink } = useBeltColor(gold);
  // With no next tenure the right side is undefined, which no tier with a key equals.
  const isNext = tier.key === next?.key;
  return (
    <LadderRow
      step={tier}
      price={`${tier.months ?? "—"} months`}
      ink={ink}
      nameColor={tier.earned ? ink : "text"}
      isNext={isNext}
      isFaint={!tier.earned}
      isLast={isLast}
    >
      {isNext && next?.date && (
        <Txt kind="small" weight="700" color={ink}>
          Arrives {longDate(next.date)}
        </Txt>
      )}
    </LadderRow>
  );
}
