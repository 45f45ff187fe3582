/*
 * Lists the venue's plans and holds the form that creates or edits one. Both halves read
 * plansQuery: pressing Edit hands a plan to the record editor, which gets its form values through
 * planForm, and saving turns the typed text into a request body through planBody. The Enabled
 * switch bypasses the form and writes at once, sharing the writes object with it, and on success
 * passes the new flag to the editor.
 */
import type { Id } from "@/api/address";
import type { PlanFields } from "@/api/groups/admin/venue";
import { lookForChanged, refusal } from "@/api/lostAnswers";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { formatCurrency } from "@/lib/money";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { Column, Row } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { SwitchRow } from "@/ui/SwitchRow";
import { usePageQuery } from "@/ui/usePageQuery";
import {
  type emptyCadence,
  emptyPlan,
  newCadence,
  type PlanForm,
  type PlanType,
  parseCadences,
  planBody,
  planForm,
  planInput,
  planTypeLabel,
  planTypes,
} from "./plans";
import { QueryCard } from "./QueryCard";
import { fetchPlans, plansQuery } from "./queries";
import type { TabProps } from "./tabProps";

const currencies = ["gbp", "usd", "eur"].map((value) => ({ value, label: value.toUpperCase() }));

/**
 * An empty name falls back to the type's label, so messages and buttons have something to call the
 * plan.
 */
const nameOf = ({ name, plan_type }: VenueAccessPlan) => name || planTypeLabel(plan_type);

/** What is sold at the venue, and for how much. */
export function PricingTab({ venueId, writes }: TabProps) {
  const query = usePageQuery(plansQuery);

  // Gives either the request body or, as a string, the reason it can't be sent; check and save
  // tell them apart by typeof. Without a venue it is a string too, which is why save may cast
  // venueId to Id.
  const bodyOf = (values: PlanForm) => (venueId ? planBody(values) : "Plan name is required.");
  const editor = useRecordEditor({
    name: "admin-plan",
    writes,
    records: {
      list: query.data,
      query: plansQuery,
      read: fetchPlans,
      // The cast holds only for values that pass check; for others this is the message string.
      fieldsOf: (values) => bodyOf(values) as PlanFields,
      inputOf: planInput,
    },
    waits: true,
    // Called without a plan it gives the values of the create form, which starts from emptyPlan.
    valuesOf: (plan?: VenueAccessPlan) => (plan ? planForm(plan) : emptyPlan),
    // Returns the message, or false when the values can be sent.
    check(values) {
      const body = bodyOf(values);
      return typeof body === "string" && body;
    },
    async save(values, plan): Promise<unknown> {
      const body = bodyOf(values);
      // Refuses by throwing before a request goes out, and leaves body typed as fields for both
      // calls below.
      if (typeof body === "string") throw refusal(body);
      // An update carries no plan_type: the type is set on creation, and its select is disabled
      // while a plan is being edited.
      if (plan) return adminApi.venue.updatePlan(plan.id, body);
      const plan_type = values.plan_type as PlanType;
      return adminApi.venue.createPlan({ venue_id: venueId as Id, plan_type, ...body });
    },
    done: (plan) => `Pricing plan ${plan ? "updated" : "created"}.`,
    failed: "Could not save this plan.",
  });
  const { values, item } = editor;
  const options = values.monthly_cadences;
  // Takes the whole list, since the form holds monthly_cadences as one field; callers pass a new
  // array and leave the old one unchanged.
  const setOptions = (monthly_cadences: PlanForm["monthly_cadences"]) =>
    editor.edit({ monthly_cadences });
  const { busy } = editor;
  const editable = !editor.isLocked;

  // Sends the active flag alone, so unsaved text in the form isn't saved along with it.
  const toggle = (plan: VenueAccessPlan, active: boolean) => {
    const { id } = plan;
    writes.run({
      send: () => adminApi.venue.updatePlan(id, { active }),
      // Looks in freshly read plans for whether the change arrived. A null or missing flag counts
      // as off, so switching off is recognised by those as well as by false.
      recover: () => lookForChanged(fetchPlans, id, (now) => !!now.active === active),
      done: `${nameOf(plan)} ${active ? "enabled" : "disabled"}.`,
      failed: "Could not update this plan.",
      // This write doesn't pass through the editor's save, so the editor is told of the flag
      // separately.
      onSuccess: () => editor.changeOne(id, { active }),
    });
  };

  // One set of props for checkout options and one-time plans, so both prices are typed alike.
  const price = { label: "Price", placeholder: "5.00", inputMode: "decimal" } as const;
  return (
    <>
      <Card>
        <EditorHeading editor={editor} spoken={`Edit ${item && nameOf(item)}`}>
          <SectionHeading
            title={item ? "Edit pricing plan" : "Create pricing plan"}
            description="Square variation IDs enable recurring checkout; a blank variation creates a one-time checkout."
          />
        </EditorHeading>
        <Select
          label="Plan type"
          options={planTypes}
          disabled={!!item || !editable}
          value={values.plan_type as PlanType}
          onChange={(plan_type) => editor.edit({ plan_type })}
        />
        <Field label="Name" {...editor.bind("name")} />
        <Select label="Currency" options={currencies} {...editor.choose("currency")} />
        {values.plan_type === "monthly" ? (
          <>
            {options.map((option, index) => {
              // Ties one field of one option to the form. Typing 6 into Months of the second
              // option replaces index 1 with a copy whose months is "6"; the other options and
              // this one's _key stay the same.
              const bind = (field: keyof typeof emptyCadence) => ({
                value: option[field],
                onChangeText: (text: string) =>
                  setOptions(options.with(index, { ...option, [field]: text })),
                editable,
              });
              // Keyed by _key and not by index: with three options, removing the first renumbers
              // the titles to 1 and 2 while the remaining sections keep their own state. Remove is
              // disabled at one option, so the list can't be emptied here.
              return (
                <AdminSubsection key={option._key} title={`Checkout option ${index + 1}`}>
                  <Field label="Label" {...bind("label")} />
                  <FieldPair>
                    <Field label="Months" inputMode="numeric" {...bind("months")} />
                    <Field
                      label="One-off days"
                      placeholder="7"
                      inputMode="numeric"
                      {...bind("duration_days")}
                    />
                  </FieldPair>
                  <Field {...price} {...bind("price_amount")} />
                  <Field
                    label="Square subscription variation ID"
                    autoCapitalize="none"
                    {...bind("square_plan_variation_id")}
                  />
                  <Row justify="flex-end">
                    <Button
                      small
                      variant="text"
                      icon="trash"
                      label="Remove"
                      accessibilityLabel={`Remove checkout option ${index + 1}`}
                      disabled={!editable || options.length === 1}
                      onPress={() => setOptions(options.toSpliced(index, 1))}
                    />
                  </Row>
                </AdminSubsection>
              );
            })}
            <Button
              variant="secondary"
              icon="plus"
              label="Add checkout option"
              disabled={!editable}
              onPress={() => setOptions([...options, newCadence()])}
            />
          </>
        ) : (
          <>
            <Field {...price} {...editor.bind("price_amount")} />
            <Field
              label="Square plan variation ID"
              autoCapitalize="none"
              {...editor.bind("square_plan_variation_id")}
            />
          </>
        )}
        <EditorButtons noun="plan" verb="Create" editor={editor} locked />
      </Card>
      <QueryCard
        title="Pricing plans"
        description={query.data && `${query.data.length} configured`}
        query={query}
        errorText="Could not load plans."
        list={(plans) => plans}
        empty="No plans configured."
        row={(plan) => (
          <AdminDataRow
            key={plan.id}
            stackActions
            title={nameOf(plan)}
            detail={`${planTypeLabel(plan.plan_type)} • ${formatCurrency(plan.price_amount, plan.currency ?? undefined)}`}
            meta={
              plan.plan_type === "monthly"
                ? `${parseCadences(plan).length} checkout option(s)`
                : plan.square_plan_variation_id && "Square variation configured"
            }
            actions={
              <>
                <Button
                  small
                  variant="quiet"
                  icon="pencil"
                  label="Edit"
                  accessibilityLabel={`Edit ${nameOf(plan)}`}
                  onPress={() => editor.open(plan)}
                />
                <Column fill>
                  <SwitchRow
                    label={plan.active ? "Enabled" : "Disabled"}
                    accessibilityLabel={nameOf(plan)}
                    on={!!plan.active}
                    disabled={busy}
                    onChange={(active) => toggle(plan, active)}
                  />
                </Column>
              </>
            }
          />
        )}
      />
    </>
  );
}
