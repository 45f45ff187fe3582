/*
 * Lets a coach pick a member, a preset or a shared template, and optionally weeks and a name, and
 * sends that as the member's new plan. The button runs `assign`, which asks first if the member
 * already has a plan in the overview, and only then the form's own `save`. That looks once more
 * for a plan which has turned up since the list was read, and sends nothing if there is one. If
 * the answer gets lost, `recover` looks for the plan that was sent.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { CoachOverview, CoachPlan } from "@/api/records/coachPlans";
import { trainingPlansApi } from "@/api/registry";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { unlessDone } from "@/kit/admin/unlessDone";
import { SaveForm } from "@/shell/SaveForm";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { Select } from "@/ui/Select";
import { Txt } from "@/ui/Txt";
import { type AssignForm, assignBody, isAssigned, offerLabel } from "./coaching";
import { coachPlansQuery, fetchCoachPlans } from "./queries";

/**
 * The weeks are kept as text, so that an empty field differs from a number and can be left out of
 * what is sent.
 */
const blank: AssignForm = {
  member: null,
  source: "preset",
  preset: "base",
  template: "",
  weeks: "",
  name: "",
};

/**
 * Plans carry their id as `plan_id`; the search for new ones is handed records with an `id`.
 */
const withIds = ({ plans }: CoachOverview) => plans.map((plan) => ({ ...plan, id: plan.plan_id }));

export function AssignPlan({ overview }: { overview: CoachOverview }) {
  const { presets, templates } = overview;
  const client = useQueryClient();
  const { user: coach } = useAuth();
  // Several members often get the same plan.
  const [stored, setStored] = useState(blank);
  // Set while rendering, which React follows with another render at once. The condition fails as
  // soon as a template is filled in, so this can't go round in circles; without templates it stays
  // blank.
  if (!stored.template && templates[0]) {
    setStored({ ...stored, template: String(templates[0].id) });
  }
  /** Looks for a plan that a member has got since the list was read. */
  const lookForPlan = (isIt: (plan: CoachPlan) => boolean) => {
    // Taken from the cache at the moment of the call, whereas the list to compare it with is
    // fetched anew.
    const known = knownBefore(client.getQueryState(coachPlansQuery.queryKey));
    return lookForNew(known && withIds(known), async () => withIds(await fetchCoachPlans()), isIt);
  };
  const form = useForm<AssignForm>({
    name: "assign-plan",
    nowOrNever: true,
    stored,
    async save(values) {
      const { member } = values;
      // Narrows the type for `member.id` below; the form's `check` already asks for a member.
      if (!member) return;
      // It takes the place of the plan that the member has.
      await unlessDone(
        lookForPlan(({ user }) => user?.username === member.username),
        () => "This has been changed meanwhile, so nothing was sent.",
        () => trainingPlansApi.assign(assignBody(values, member.id)),
      );
    },
    // Any new plan of the member stops a save, but here it must also match the coach, and the
    // weeks and name if they were typed. Another coach's plan for the same member therefore
    // doesn't pass for this one.
    recover: ({ values }) => lookForPlan(isAssigned(values, coach?.username)),
    // Source, preset and template stay for the next member. After "Late shifts" for 6 weeks, the
    // name and the weeks are empty again, and a member has to be picked anew.
    onSuccess: (_, { values }) => setStored({ ...values, member: null, weeks: "", name: "" }),
  });
  const { member, source } = form.values;
  // Without a member nothing matches, so `running` is undefined and no question is asked.
  const running = overview.plans.find(({ user }) => member && user?.username === member.username);
  const assign = async () => {
    const fate = `“${running?.name || "Plan"}” ends today, and nothing brings it back.`;
    // `form.save` is the hook's own; `SaveForm` gets a copy of the form in which `assign` stands
    // in its place. Handing it the plain form would skip the question.
    if (!running || (await confirmAdmin(`Replace ${member?.username}’s plan?`, fate))) form.save();
  };
  return (
    <Card
      title="Set a member a plan"
      description="Starts today on the days they have marked available (Mon, Wed, Sat until they change it). They get a notification."
    >
      <AdminUserPicker
        label="Member"
        disabled={form.isLocked}
        onSelect={({ id, username }) =>
          // With all that is chosen by now: `stored` doesn't outlive the panel, and the member would get another plan.
          form.edit({ ...form.values, member: { id, username: username ?? "" } })
        }
      />
      {member && (
        <Txt kind="label" color="accent">
          Assigning to {member.username}
        </Txt>
      )}
      <AdminSegmented
        label="From"
        options={[
          { value: "preset", label: "Preset" },
          { value: "template", label: "Shared template" },
        ]}
        {...form.choose("source")}
      />
      {source === "preset" ? (
        <Select
          label="Preset"
          options={presets.map((preset) => ({ value: preset.key, label: offerLabel(preset) }))}
          {...form.choose("preset")}
        />
      ) : templates.length ? (
        <Select
          label="Template"
          options={templates.map((template) => ({
            value: String(template.id),
            label: offerLabel(template),
          }))}
          {...form.choose("template")}
        />
      ) : (
        <Txt kind="small" color="textDim">
          No shared templates yet. Members share one from their plan.
        </Txt>
      )}
      <FieldPair>
        <Field
          label="Weeks (optional)"
          keyboardType="number-pad"
          placeholder="preset default"
          {...form.bind("weeks", (typed) => typed.replace(/\D/g, ""))}
        />
        <Field
          label="Name (optional)"
          placeholder="Autumn block"
          maxLength={80}
          {...form.bind("name")}
        />
      </FieldPair>
      <SaveForm
        form={{ ...form, save: assign }}
        label="Assign plan"
        check={() => (member ? undefined : "Pick a member first.")}
        failed="Failed to assign the plan"
      />
    </Card>
  );
}
