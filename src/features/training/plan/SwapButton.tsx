/*
 * Offers to swap a day's session for the given type, with that type's name and colour on the
 * button. A press hands the type to the write, and the button shows as busy while that is pending.
 */
import type { Id } from "@/api/address";
import type { DayKey, SessionType } from "@/api/records/trainingPlans";
import { sessionMeta, typeName } from "@/kit/plan/vocabulary";
import { Button } from "@/ui/Button";
import { useSwapSession } from "../day/queries";

type SwapButtonProps = { planId: Id; day: DayKey; type: SessionType };

/** Follows the suggestion for today. */
export function SwapButton({ planId, day, type }: SwapButtonProps) {
  const { write, isPending } = useSwapSession(planId, day);
  const { color } = sessionMeta(type);
  return (
    <Button
      small
      variant="outline"
      color={color}
      label={`Swap to ${typeName(type).toLowerCase()}`}
      busy={isPending}
      busyLabel="Swapping…"
      onPress={() => write(type)}
    />
  );
}
