/*
 * Offers the changes to a session as chips: another type, skip or unskip, and a set list. Each has
 * its own write for the same plan and day. Labels and sent values both follow from the session, so
 * a new record turns each chip to its next use.
 */
import type { Id } from "@/api/address";
import type { DayKey, PlanSession } from "@/api/records/trainingPlans";
import { SESSION_META } from "@/kit/plan/vocabulary";
import { Chip } from "@/ui/Chip";
import { chooseAction } from "@/ui/dialogs";
import { Row } from "@/ui/Row";
import { swapChoices } from "./day";
import { useFillSetList, useSkipDay, useSwapSession } from "./queries";

type SessionActionsProps = { planId: Id; day: DayKey; session: PlanSession };

/** Swaps the session of a day, skips it, and picks its charts. */
export function SessionActions({ planId, day, session }: SessionActionsProps) {
  const swap = useSwapSession(planId, day);
  const skip = useSkipDay(planId, day);
  const fill = useFillSetList(planId, day);
  // Chooses the label and is also what is sent: false for a first list, true to reshuffle one that
  // exists.
  const hasCharts = !!session.charts?.length;
  // Cancel has no handler, so choosing it writes nothing.
  const chooseSwap = () =>
    chooseAction("Swap today for…", [
      ...swapChoices(session.type).map((type) => ({
        text: SESSION_META[type].label,
        onPress: () => swap.write(type),
      })),
      { text: "Cancel", style: "cancel" },
    ]);
  return (
    <Row gap="s" wrap>
      <Chip label="Swap type" onPress={chooseSwap} />
      <Chip
        label={session.skipped ? "Unskip" : "Skip this day"}
        onPress={() => skip.write(!session.skipped)}
      />
      {session.type !== "rest" && (
        <Chip
          active
          label={hasCharts ? "Reshuffle set list" : "Build the set list"}
          disabled={fill.isPending}
          onPress={() => fill.write(hasCharts)}
        />
      )}
    </Row>
  );
}
