import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { BookingSettingsChanges } from "@/api/groups/venueBookings";
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { BookingSettings } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { SaveForm } from "@/kit/admin/SaveForm";
import { bookingDefaults } from "@/kit/venue/bookings";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { useForm } from "@/shell/useForm";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { checkRules, type RulesForm, ruleFields } from "./rules";

type Setting = keyof BookingSettingsChanges;

/** A form over some of the settings. It sends all of its own, and none of the other's. */
function useSettingsForm<Key extends Setting>(settings: BookingSettings, keys: readonly Key[]) {
  const client = useQueryClient();
  const texts = (key: Key) => [key, String(settings[key])];
  return useForm({
    name: `admin-bookings ${keys[0]}`,
    item: VENUE_SLUG,
    nowOrNever: true,
    stored: Object.fromEntries(keys.map(texts)) as Record<Key, string>,
    save: async (values) => {
      const changes = Object.fromEntries(keys.map((key) => [key, Number(values[key].trim())]));
      await venueBookingsApi.saveSettings(VENUE_SLUG, changes);
      return changes;
    },
    onSuccess(changes) {
      changeCached<BookingsAdminView>(client, { queryKey: ["admin-bookings"] }, (view) => ({
        ...view,
        settings: { ...view.settings, ...changes },
      }));
    },
  });
}

type SettingsProps = { settings: BookingSettings };

const ruleKeys = ruleFields.map(([key]) => key);

export function NoShowRules({ settings }: SettingsProps) {
  const form = useSettingsForm(settings, ruleKeys);
  return (
    <Card
      title="No-show rules"
      description="When a booking counts as a no-show, and what a run of them costs. Standings are worked out live, so a change applies to everyone at once."
    >
      {[ruleFields.slice(0, 2), ruleFields.slice(2)].map((pair) => (
        <Row key={pair[0]?.[0]} gap="m" align="flex-end">
          {pair.map(([key, label]) => (
            <Column fill key={key}>
              <Field
                label={label}
                keyboardType="number-pad"
                placeholder={String(bookingDefaults[key])}
                {...form.bind(key)}
              />
            </Column>
          ))}
        </Row>
      ))}
      <SaveForm
        form={form}
        label="Save rules"
        check={() => checkRules(form.values as RulesForm)}
        failed="Failed to save the rules"
        done={
          settings.no_show_limit
            ? "Rules saved. Everyone’s standing follows them straight away."
            : "Rules saved. Pauses are off; no-shows are still counted."
        }
      />
    </Card>
  );
}

const windowKeys = ["advance_days", "open_hour"] as const;

export function BookingWindow({ settings }: SettingsProps) {
  const form = useSettingsForm(settings, windowKeys);
  return (
    <Card
      title="The window"
      description="How far ahead a member can book, and the hour each morning at which the furthest day opens."
    >
      <Row gap="m" align="flex-end">
        <Column fill>
          <Field
            label="Days ahead"
            keyboardType="number-pad"
            placeholder="7"
            {...form.bind("advance_days")}
          />
        </Column>
        <Column fill>
          <Field
            label="Opens at (hour, UK)"
            keyboardType="number-pad"
            placeholder="9"
            {...form.bind("open_hour")}
          />
        </Column>
      </Row>
      <SaveForm form={form} label="Save window" failed="Failed to save" />
    </Card>
  );
}
