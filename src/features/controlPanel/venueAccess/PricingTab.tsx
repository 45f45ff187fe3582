import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { View, type ViewInstance } from "react-native";
import type { Id } from "@/api/address";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { NewPlan } from "@/api/groups/admin/venue";
import type { VenueAccessPlan } from "@/api/records/venueAccess";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatCurrency } from "@/lib/money";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { SwitchRow } from "@/ui/SwitchRow";
import { showOutcome } from "@/ui/scrollIntoView";
import { usePageQuery } from "@/ui/usePageQuery";
import {
  emptyCadence,
  emptyPlan,
  type PlanType,
  parseCadences,
  planBody,
  planForm,
  planTypeLabel,
  planTypes,
} from "./plans";
import { QueryCard } from "./QueryCard";
import { lookForPlan, plansQuery } from "./queries";
import { useTyped } from "./useTyped";
import type { TabProps } from "./useVenueWrites";

const currencies = ["gbp", "usd", "eur"].map((value) => ({ value, label: value.toUpperCase() }));

/** What is sold at the venue, and for how much. */
export function PricingTab({ venueId, writes }: TabProps) {
  const { busy } = writes;
  const client = useQueryClient();
  const query = usePageQuery(plansQuery);
  const editing = useTyped<{ id: Id | null }>("editing plan", { id: null });
  const edited = query.data?.find((plan) => isSameId(plan.id, editing.values.id));
  const id = edited?.id ?? null;
  const form = useTyped(`plan ${id ?? "new"}`, edited ? planForm(edited) : emptyPlan);
  const { values } = form;
  const options = values.monthly_cadences;

  // "Edit" may be pressed far below.
  const place = useRef<ViewInstance>(null);
  useEffect(() => {
    if (id !== null && place.current) showOutcome(place.current);
  }, [id]);

  const stopEditing = () => {
    form.clear();
    editing.clear();
  };
  const changeOption = (index: number, part: Partial<typeof emptyCadence>) =>
    form.edit({
      monthly_cadences: options.map((option, at) =>
        at === index ? { ...option, ...part } : option,
      ),
    });

  /** Without waiting for the list: a form that began with the old price would bring it back. */
  const showChanged = (id: Id, changes: Partial<VenueAccessPlan>) =>
    changeCached<VenueAccessPlan[]>(client, { queryKey: plansQuery.queryKey }, (plans) =>
      plans.map((plan) => (isSameId(plan.id, id) ? { ...plan, ...changes } : plan)),
    );

  function save() {
    if (!venueId) return writes.refuse("Plan name is required.");
    const body = planBody(values);
    if (typeof body === "string") return writes.refuse(body);
    const plan: NewPlan = { venue_id: venueId, plan_type: values.plan_type as PlanType, ...body };
    writes.run({
      send: () =>
        id === null ? adminApi.venue.createPlan(plan) : adminApi.venue.updatePlan(id, body),
      what: { id, plan },
      recover: id === null ? () => lookForPlan(client, body.name) : undefined,
      done: id === null ? "Pricing plan created." : "Pricing plan updated.",
      failed: "Could not save this plan.",
      onSuccess() {
        if (id !== null) showChanged(id, body);
        stopEditing();
      },
    });
  }

  const toggle = ({ id, name }: VenueAccessPlan, active: boolean) =>
    writes.run({
      send: () => adminApi.venue.updatePlan(id, { active }),
      done: `${name} ${active ? "enabled" : "disabled"}.`,
      failed: "Could not update this plan.",
      onSuccess: () => showChanged(id, { active }),
    });

  const price = {
    label: "Price",
    placeholder: "5.00",
    inputMode: "decimal",
    editable: !busy,
  } as const;
  const variation = { autoCapitalize: "none", autoCorrect: false, editable: !busy } as const;
  return (
    <>
      <View ref={place}>
        <Card
          title={id === null ? "Create pricing plan" : "Edit pricing plan"}
          description="Square variation IDs enable recurring checkout; a blank variation creates a one-time checkout."
        >
          <Select
            label="Plan type"
            options={planTypes}
            disabled={id !== null || busy}
            value={values.plan_type as PlanType}
            onChange={(plan_type) => form.edit({ plan_type })}
          />
          <Field label="Name" editable={!busy} {...form.bind("name")} />
          <Select
            label="Currency"
            options={currencies}
            disabled={busy}
            {...form.choose("currency")}
          />
          {values.plan_type === "monthly" ? (
            <>
              {options.map((option, index) => {
                const bind = (field: keyof typeof emptyCadence) => ({
                  value: option[field],
                  onChangeText: (text: string) => changeOption(index, { [field]: text }),
                  editable: !busy,
                });
                return (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the fields keep nothing of their own
                  <AdminSubsection key={index} title={`Checkout option ${index + 1}`}>
                    <Field label="Label" {...bind("label")} />
                    <Row gap="m" align="flex-start">
                      <Column fill>
                        <Field label="Months" inputMode="numeric" {...bind("months")} />
                      </Column>
                      <Column fill>
                        <Field
                          label="One-off days"
                          placeholder="7"
                          inputMode="numeric"
                          {...bind("duration_days")}
                        />
                      </Column>
                    </Row>
                    <Field {...price} {...bind("price_amount")} />
                    <Field
                      label="Square subscription variation ID"
                      {...variation}
                      {...bind("square_plan_variation_id")}
                    />
                    <Row justify="flex-end">
                      <Button
                        small
                        variant="text"
                        icon="trash"
                        label="Remove"
                        accessibilityLabel={`Remove checkout option ${index + 1}`}
                        disabled={busy || options.length === 1}
                        onPress={() =>
                          form.edit({ monthly_cadences: options.filter((_, at) => at !== index) })
                        }
                      />
                    </Row>
                  </AdminSubsection>
                );
              })}
              <Button
                variant="secondary"
                icon="plus"
                label="Add checkout option"
                disabled={busy}
                onPress={() => form.edit({ monthly_cadences: [...options, emptyCadence] })}
              />
            </>
          ) : (
            <>
              <Field {...price} {...form.bind("price_amount")} />
              <Field
                label="Square plan variation ID"
                {...variation}
                {...form.bind("square_plan_variation_id")}
              />
            </>
          )}
          <Row gap="s" wrap>
            <Button
              icon="checkmark"
              label={id === null ? "Create plan" : "Save plan"}
              busy={busy}
              onPress={save}
            />
            {id !== null && (
              <Button variant="text" label="Cancel" disabled={busy} onPress={stopEditing} />
            )}
          </Row>
        </Card>
      </View>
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
            title={plan.name}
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
                  accessibilityLabel={`Edit ${plan.name}`}
                  disabled={busy}
                  onPress={() => {
                    // An older draft could change a price unseen.
                    if (id !== null) form.clear();
                    editing.edit({ id: plan.id });
                  }}
                />
                <Column fill>
                  <SwitchRow
                    label={plan.active ? "Enabled" : "Disabled"}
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
