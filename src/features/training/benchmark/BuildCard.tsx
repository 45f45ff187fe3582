/*
 * Invites the player to build a first set for one mode and names the level it is given. A press
 * starts the build, and the button is busy while that is pending. The screen replaces this card
 * once a read brings a set.
 */
import type { ChartModeKey } from "@/api/records/trainingPlans";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";
import { useBuildBenchmark } from "./queries";

type BuildCardProps = { mode: ChartModeKey; level: string };

/** For a mode without a set. */
export function BuildCard({ mode, level }: BuildCardProps) {
  const { write, isPending } = useBuildBenchmark(mode);
  return (
    <Card eyebrow="YOUR SET" title="Pick five charts to measure yourself on">
      <Txt color="textMuted">
        Five charts at your competitive level ({level}), chosen from the ones you have cleared and
        the most-played at that level. Play at least three of them on a day and it counts as a run.
      </Txt>
      <Button label="Build my benchmark set" onPress={() => write()} busy={isPending} />
    </Card>
  );
}
