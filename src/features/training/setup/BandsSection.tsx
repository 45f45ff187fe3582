/*
 * Shows the band limits of the form, one ModeBands block for each chart mode, and scrolls itself
 * into view when a link asks for it. The limits come from the form and the competitive levels from
 * the plan overview. Edits leave through change, so the section keeps nothing of its own but the
 * ref to its view.
 */
import { useEffect, useRef } from "react";
import { View, type ViewInstance } from "react-native";
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { Card } from "@/ui/Card";
import { space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { Txt } from "@/ui/Txt";
import { ModeBands } from "./ModeBands";
import { CHART_MODES } from "./options";
import type { PlanSetupForm } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";

type BandsSectionProps = {
  bands: PlanSetupForm["bands"];
  competitive: TrainingPlanOverview["competitive"];
  /** A link leads to this section. */
  isAskedFor: boolean;
  change: ChangeForm;
};

export function BandsSection({ bands, competitive, isAskedFor, change }: BandsSectionProps) {
  const section = useRef<ViewInstance>(null);
  // Effects run after the ref is attached, so the view can be measured here. With isAskedFor as
  // the only dependency, later edits of the bands don't pull the page back.
  useEffect(() => {
    if (isAskedFor && section.current) scrollTo(section.current, space.l);
  }, [isAskedFor]);
  return (
    <View ref={section}>
      <Card eyebrow="5 · BANDS" title="Where do the bands sit for you?">
        {CHART_MODES.map(({ value: mode, label }) => (
          <ModeBands
            key={mode}
            mode={mode}
            name={label}
            bands={bands[mode]}
            competitive={competitive?.[mode]}
            change={change}
          />
        ))}
        <Txt kind="small" color="textMuted">
          C is your competitive level: the highest level where half of your clears are S or better.
          Competition charts are any that would move your Pumbility top 50, whatever the level.
        </Txt>
      </Card>
    </View>
  );
}
