/*
 * Shows the bookings settings as two cards, one for the no-show rules and one for the booking
 * window, each saved by itself. A generic card takes a list of fields and turns the settings into
 * text for the inputs, and the text back into numbers for the request. After a save those numbers
 * are merged into the cached admin view. As each card sends just its own keys, saving one leaves
 * the other's settings alone.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { BookingSettingsChanges } from "@/api/groups/venueBookings";
import { lookWhether } from "@/api/lostAnswers";
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingSettings } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { bookingDefaults } from "@/kit/venue/bookings";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { hasTaken } from "@/lib/isSame";
import { EarlierEdits } from "@/shell/EarlierEdits";
import { SaveForm } from "@/shell/SaveForm";
import { useForm } from "@/shell/useForm";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldPair } from "@/ui/FieldPair";
import { adminBookingsQuery, fetchBookings } from "./queries";
import { checkRules, ruleFields, windowFields } from "./rules";

type SettingsCardProps<Key> = {
  title: string;
  description: string;
  settings: BookingSettings;
  /**
   * The card reads the key and the label. Whatever follows, such as the ranges in ruleFields, is
   * for others like checkRules.
   */
  fields: readonly (readonly [key: Key, label: string, ...unknown[]])[];
  save: string;
  /**
   * Gives the reason for a refusal, or undefined if the values may be saved.
   */
  check?: (values: Record<Key & string, string>) => string | undefined;
  failed: string;
  /**
   * The parent picks this text from the settings at each render, so for the rules it depends on
   * whether the limit is zero by then.
   */
  done?: string;
};

/** A form over some of the settings. It sends all of its own, and none of the other's. */
function SettingsCard<Key extends keyof BookingSettingsChanges>(props: SettingsCardProps<Key>) {
  const { title, description, settings, fields, save, check, failed, done } = props;
  const client = useQueryClient();
  type Values = Record<Key, string>;
  // Builds an object with one entry for each field of this card. Object.fromEntries loses the key
  // type, hence the cast.
  const eachOf = <Part,>(read: (key: Key) => Part) =>
    Object.fromEntries(fields.map(([key]) => [key, read(key)])) as Record<Key, Part>;
  const valuesOf = (now: BookingSettings): Values => eachOf((key) => String(now[key]));
  // An emptied input becomes 0, as Number("") is 0. For the strike limit that means pauses are
  // off.
  const changesIn = (values: Values) => eachOf((key) => Number(values[key].trim()));
  // The first field's key tells the two forms apart: "admin-bookings no_show_grace_minutes" and
  // "admin-bookings advance_days". Putting another field first would rename the form.
  const form = useForm<Values>({
    name: `admin-bookings ${fields[0]?.[0]}`,
    item: VENUE_SLUG,
    nowOrNever: true,
    stored: valuesOf(settings),
    // Read from the service rather than from the cache, and through the same defaults as the
    // panel.
    present: async () => valuesOf((await fetchBookings()).settings),
    inputOf: changesIn,
    save: (values) => venueBookingsApi.saveSettings(VENUE_SLUG, changesIn(values)),
    // When the answer to a save is lost, the settings are read again and held against the values
    // that were sent.
    recover: ({ values }) =>
      lookWhether(fetchBookings, (now) => hasTaken(valuesOf(now.settings), values, changesIn)),
    onSuccess(_, { values }) {
      // Spreads over the old settings, so the keys of the other card stay in the cached view.
      changeCached<BookingsAdminView>(client, adminBookingsQuery, (view) => ({
        ...view,
        settings: { ...view.settings, ...changesIn(values) },
      }));
    },
  });
  // Takes two fields at each even position and nothing at the odd ones: four fields give the
  // slices 0–1 and 2–3. With an odd number, the last would stand alone.
  const pairs = fields.flatMap((_, at) => (at % 2 ? [] : [fields.slice(at, at + 2)]));
  return (
    <Card title={title} description={description}>
      <EarlierEdits form={form} />
      {pairs.map((pair) => (
        <FieldPair key={pair[0]?.[0]}>
          {pair.map(([key, label]) => (
            <Field
              key={key}
              label={label}
              keyboardType="number-pad"
              placeholder={String(bookingDefaults[key])}
              value={form.values[key]}
              onChangeText={form.choose(key).onChange}
            />
          ))}
        </FieldPair>
      ))}
      <SaveForm
        form={form}
        label={save}
        check={() => check?.(form.values)}
        failed={failed}
        done={done}
      />
    </Card>
  );
}

/** What a missed booking costs, and how far ahead one can be made. */
export const RulesForms = ({ settings }: { settings: BookingSettings }) => (
  <>
    <SettingsCard
      title="No-show rules"
      description="When a booking counts as a no-show, and what a run of them costs. Standings are worked out live, so a change applies to everyone at once."
      settings={settings}
      fields={ruleFields}
      save="Save rules"
      check={checkRules}
      failed="Failed to save the rules"
      done={
        settings.no_show_limit
          ? "Rules saved. Everyone’s standing follows them straight away."
          : "Rules saved. Pauses are off; no-shows are still counted."
      }
    />
    <SettingsCard
      title="The window"
      description="How far ahead a member can book, and the hour each morning at which the furthest day opens."
      settings={settings}
      fields={windowFields}
      save="Save window"
      failed="Failed to save"
    />
  </>
);
