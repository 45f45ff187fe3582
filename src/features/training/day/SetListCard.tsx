/*
 * Lists the charts picked for a session, or explains that there are none and offers to build a
 * list. The list itself is not kept here: after a build, the charts arrive through the props with
 * the day's record.
 */
import type { Id } from "@/api/address";
import type { DayKey, SetListChart } from "@/api/records/trainingPlans";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Txt } from "@/ui/Txt";
import { useFillSetList } from "./queries";
import { SetListRow } from "./SetListRow";

type SetListCardProps = { day: DayKey; planId?: Id | null; charts?: SetListChart[] };

/** The charts that the service picked for a session. */
export function SetListCard({ day, planId, charts = [] }: SetListCardProps) {
  // A missing list has become an empty one by its default, so both get the explanation.
  if (!charts.length) {
    return (
      <Card eyebrow="SET LIST">
        <Txt color="textMuted">
          No set list yet. The generator picks charts for this session from your scores and the
          band.
        </Txt>
        {!!planId && <BuildButton planId={planId} day={day} />}
      </Card>
    );
  }
  return (
    <Card eyebrow={`SET LIST · ${charts.length}`}>
      {charts.map((chart) => (
        <QuietBoundary key={String(chart.chart_id)}>
          <SetListRow chart={chart} />
        </QuietBoundary>
      ))}
      <Txt kind="small" color="textMuted">
        Built from your scores: charts to grade up, charts to pass, comfortable charts to keep
        clean. Reshuffle for a different set.
      </Txt>
    </Card>
  );
}

/**
 * A component of its own because the fill hook needs a plan id and hooks cannot be called
 * conditionally: it is mounted only when there is one.
 */
function BuildButton({ planId, day }: { planId: Id; day: DayKey }) {
  // Always sends false, as the button shows only when there is no list to reshuffle.
  const fill = useFillSetList(planId, day);
  return (
    <Button label="Build the set list" busy={fill.isPending} onPress={() => fill.write(false)} />
  );
}
