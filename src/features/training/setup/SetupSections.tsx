/*
 * Puts the whole setup form on the screen: the sections one below another, then the earlier edits,
 * the save button and what still stands in the way of saving. `usePlanSetup` turns the overview
 * into the form's values and supplies `change` and `save`. The sections read their part of these
 * values and report back through the same `change`, so a press in one can alter another, as a
 * chosen weekday does with the sessions.
 */
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { BandsSection } from "./BandsSection";
import { BlocksSection } from "./BlocksSection";
import { ExtrasSection } from "./ExtrasSection";
import { GoalSection } from "./GoalSection";
import { SessionsSection } from "./SessionsSection";
import { canSavePlan } from "./saving";
import { usePlanSetup } from "./usePlanSetup";
import { WeekSection } from "./WeekSection";

type SetupSectionsProps = {
  overview: TrainingPlanOverview;
  isEdit: boolean;
  /**
   * True when the route's `section` parameter is "bands".
   */
  startsAtBands: boolean;
};

export function SetupSections({ overview, isEdit, startsAtBands }: SetupSectionsProps) {
  const setup = usePlanSetup(overview, isEdit);
  // The button's label follows `form.plan`, not `isEdit`, because loading sets `plan` only when
  // there is a running one to change.
  const { values: form, edit: change, isSaving, save } = setup;
  const { presets = [], competitive } = overview;
  // Worked out from the current values on each render, so a message goes as soon as its cause
  // does.
  const { canSave, messages } = canSavePlan(form);
  // Each section gets only what it shows, so that a letter typed in one doesn't draw the others anew.
  return (
    <>
      <Column gap="l" rests={isSaving}>
        <GoalSection
          goal={form.goal}
          plan={form.plan}
          hasHjIds={form.hjGameNos.length > 0}
          presets={presets}
          change={change}
        />
        <WeekSection
          days={form.days}
          minutes={form.minutes}
          presetKey={form.presetKey}
          presets={presets}
          change={change}
        />
        <SessionsSection template={form.template} longest={form.minutes} change={change} />
        <BlocksSection
          name={form.name}
          weeks={form.weeks}
          block={form.block}
          benchmarkEvery={form.benchmarkEvery}
          goal={form.goal}
          plan={form.plan}
          change={change}
        />
        <BandsSection
          bands={form.bands}
          competitive={competitive}
          isAskedFor={startsAtBands}
          change={change}
        />
        <ExtrasSection
          hjGameNos={form.hjGameNos}
          reminders={form.reminders}
          reminderHour={form.reminderHour}
          weight={form.weight}
          change={change}
        />
      </Column>
      <Column gap="s">
        <EarlierEdits form={setup} />
        <Button
          label={form.plan ? "Save changes" : "Start the plan"}
          disabled={!canSave}
          busy={isSaving}
          onPress={save}
        />
        {messages.map((message) => (
          <Txt key={message} kind="small" color="danger" align="center">
            {message}
          </Txt>
        ))}
      </Column>
    </>
  );
}
