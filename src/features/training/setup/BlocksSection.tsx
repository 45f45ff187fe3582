/*
 * Lets the player name the plan and set its length, its build and deload weeks, its ramp and how
 * often it is benchmarked. The fields show values handed down from the form, and each edit goes
 * back through change as a function from the form to a new one. The kind of goal decides whether
 * the length can be edited: a goal with a date shows it as text, any other goal shows a stepper.
 */
import { StyleSheet } from "react-native";
import type { PlanBlock } from "@/api/records/trainingPlans";
import { fmtDay, fmtPct, scoreToPct } from "@/kit/plan/vocabulary";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Stepper } from "@/ui/Stepper";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { dateGoalSpan } from "./goal";
import type { PlanSetupForm } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";

type BlocksSectionProps = Pick<
  PlanSetupForm,
  "name" | "weeks" | "block" | "benchmarkEvery" | "goal" | "plan"
> & { change: ChangeForm };

export function BlocksSection(props: BlocksSectionProps) {
  const { name, weeks, block, benchmarkEvery, goal, plan, change } = props;
  // Merges into the form that change hands over, not into the props of this render, so two edits
  // in a row don't undo each other.
  const patch = (part: Partial<PlanSetupForm>) => change((form) => ({ ...form, ...part }));
  // The spread of patch is shallow, so block needs its own merge. A change of deload_weeks to 2
  // would otherwise leave a block without build_weeks, deload_factor and ramp_pct.
  const patchBlock = (part: Partial<PlanBlock>) =>
    change((form) => ({ ...form, block: { ...form.block, ...part } }));
  // Two scales meet here: deload_factor is a fraction from 0.4 to 0.9, while ramp_pct runs from 0
  // to 25 in steps of 5, hence the different formatters. A benchmarkEvery of 0 is falsy and shows
  // as "Off".
  return (
    <Card eyebrow="4 · BLOCKS" title="How long, and how does it ramp?">
      <Field
        label="PLAN NAME"
        placeholder="Autumn block"
        maxLength={80}
        value={name}
        onChangeText={(text) => patch({ name: text })}
      />
      {goal.kind === "date" ? (
        <LengthRow goal={goal} plan={plan} />
      ) : (
        <Stepper
          label="Weeks"
          value={weeks}
          min={1}
          max={26}
          onChange={(value) => patch({ weeks: value })}
        />
      )}
      <Stepper
        label="Build weeks before a deload"
        value={block.build_weeks}
        min={1}
        max={6}
        onChange={(build_weeks) => patchBlock({ build_weeks })}
      />
      <Stepper
        label="Deload weeks"
        value={block.deload_weeks}
        min={0}
        max={2}
        onChange={(deload_weeks) => patchBlock({ deload_weeks })}
      />
      <Stepper
        label="Deload keeps"
        value={block.deload_factor}
        min={0.4}
        max={0.9}
        step={0.1}
        format={scoreToPct}
        onChange={(deload_factor) => patchBlock({ deload_factor })}
      />
      <Stepper
        label="Ramp per build week"
        value={block.ramp_pct}
        min={0}
        max={25}
        step={5}
        format={fmtPct}
        onChange={(ramp_pct) => patchBlock({ ramp_pct })}
      />
      <Stepper
        label="Benchmark every"
        value={benchmarkEvery}
        min={0}
        max={8}
        format={(value) => (value ? plural(value, "week") : "Off")}
        onChange={(value) => patch({ benchmarkEvery: value })}
      />
      <Txt kind="small" color="textMuted">
        A benchmark replaces the first hard session of that week with your five benchmark charts, so
        progress is measured on the same charts each time. Tournaments you RSVP to get a taper: easy
        two days out, rest the day before.
      </Txt>
    </Card>
  );
}

/** The goal's day decides how long the plan is. */
function LengthRow({ goal, plan }: Pick<PlanSetupForm, "goal" | "plan">) {
  // Without a span there is neither a number of weeks nor an end to show, so the row only says
  // what will set the length.
  const span = dateGoalSpan({ goal, plan });
  return (
    <Row gap="m" justify="space-between" style={styles.length}>
      <Txt kind="label">Length</Txt>
      <Txt kind="label" weight="800" align="right" style={styles.end}>
        {span
          ? `${plural(span.weeks, "week")} · ends ${fmtDay(goal.date, false)}`
          : "set by the goal day"}
      </Txt>
    </Row>
  );
}

const styles = StyleSheet.create({
  // As high as the steppers around it.
  length: { minHeight: touchSize },
  end: { flexShrink: 1 },
});
