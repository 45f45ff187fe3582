/*
 * Lets the player choose the kind of goal and shows only the fields of that kind. All kinds share
 * one goal object in the form, and patch merges each edit into it. The text for a day is the
 * exception: it goes through setEventText, which works on the whole form and the presets. For a
 * date, dateGoalSpan works out the span from goal and plan, and dateGoalHint words it.
 */
import type { PlanPreset } from "@/api/records/trainingPlans";
import { sanitizeScore } from "@/kit/contests/scoreEntry";
import { levelTag } from "@/kit/plan/vocabulary";
import { CalendarPicker } from "@/ui/CalendarPicker";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { Rule } from "@/ui/Rule";
import { Stepper } from "@/ui/Stepper";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import { useDay } from "@/ui/useDay";
import { ChipChoice } from "./ChipChoice";
import { dateGoalHint, dateGoalSpan, setEventText } from "./goal";
import { CHART_MODES, GOAL_GRADES, GOAL_KINDS, LADDERS, METRICS } from "./options";
import type { PlanSetupForm, SetupGoal } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";

type GoalSectionProps = {
  goal: SetupGoal;
  plan: PlanSetupForm["plan"];
  /** Whether plays on hard judge can be told from others. */
  hasHjIds: boolean;
  presets: readonly PlanPreset[];
  change: ChangeForm;
};

export function GoalSection({ goal, plan, hasHjIds, presets, change }: GoalSectionProps) {
  const today = useDay();
  // Merges one level down, so the rest of the form and of the goal is kept. Choosing another kind
  // changes only kind: a target typed before is still there when the player returns to it.
  const patch = (part: Partial<SetupGoal>) =>
    change((form) => ({ ...form, goal: { ...form.goal, ...part } }));
  // Clears and title both write goal.mode, so a mode chosen for one carries over to the other. The
  // target is kept as text, cleaned by sanitizeScore on each keystroke, and may be empty while the
  // player types.
  return (
    <Card eyebrow="1 · GOAL" title="What is this plan for?">
      <ChipChoice options={GOAL_KINDS} chosen={goal.kind} onPress={(kind) => patch({ kind })} />
      {goal.kind !== "none" && <Rule />}
      {goal.kind === "clears" && <ClearsGoal {...{ goal, hasHjIds, patch }} />}
      {goal.kind === "title" && (
        <ChipChoice options={LADDERS} chosen={goal.mode} onPress={(mode) => patch({ mode })} />
      )}
      {goal.kind === "pumbility" && (
        <>
          <ChipChoice
            options={METRICS}
            chosen={goal.metric}
            onPress={(metric) => patch({ metric })}
          />
          <Field
            label="TARGET PUMBILITY"
            placeholder="12000"
            keyboardType="number-pad"
            hint={goal.target ? undefined : "Empty: the goal is 0."}
            value={goal.target}
            onChangeText={(text) => patch({ target: sanitizeScore(text) })}
          />
        </>
      )}
      {goal.kind === "date" && (
        <>
          <FieldFrame label="THE DAY">
            <CalendarPicker value={goal.date} minDay={today} onChange={(date) => patch({ date })} />
          </FieldFrame>
          <Field
            label="WHAT IS ON THAT DAY"
            placeholder="City open"
            maxLength={80}
            value={goal.label}
            onChangeText={(text) => change((form) => setEventText(form, presets, text))}
          />
          <Txt kind="small" color="textMuted">
            {dateGoalHint(goal.date, dateGoalSpan({ goal, plan }))}
          </Txt>
        </>
      )}
    </Card>
  );
}

type ClearsGoalProps = Pick<GoalSectionProps, "goal" | "hasHjIds"> & {
  /**
   * Takes parts of the goal only, so this piece can't touch the rest of the form.
   */
  patch: (part: Partial<SetupGoal>) => void;
};

/**
 * The number of the level stays when the mode changes; only its tag is written anew from both. The
 * hard judge switch can be used without any marked game id, and hasHjIds changes nothing but the
 * hint below it.
 */
const ClearsGoal = ({ goal, hasHjIds, patch }: ClearsGoalProps) => (
  <>
    <ChipChoice options={CHART_MODES} chosen={goal.mode} onPress={(mode) => patch({ mode })} />
    <Stepper
      label="Level"
      value={goal.level}
      min={1}
      max={28}
      format={(level) => levelTag(goal.mode, level)}
      onChange={(level) => patch({ level })}
    />
    <Stepper
      label="How many clears"
      value={goal.count}
      min={1}
      max={200}
      onChange={(count) => patch({ count })}
    />
    <ChipChoice
      fill
      label="WITH A GRADE OF"
      options={GOAL_GRADES}
      chosen={goal.grade}
      onPress={(grade) => patch({ grade })}
    />
    <SwitchRow
      label="On hard judge"
      hint={
        hasHjIds
          ? "Counts only your HJ game IDs."
          : "PIUGAME does not tag HJ; link an HJ alt below to count it, otherwise this is an intention."
      }
      on={goal.hj}
      onChange={(hj) => patch({ hj })}
    />
  </>
);
