/*
 * Renders the fields for an event's texts, its times, its place and its options, without keeping
 * any state. Each control is tied to one value of the form by name: "bind" supplies what a text,
 * date or time field needs, and "toggle" does so for a switch. Dates and times are separate
 * values, so a start date can stand without a time. Nothing is checked here, not even the starred
 * fields or an end time without its date; the editor checks the values when they are saved.
 */
import { DateField } from "@/ui/DateField";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { FieldPair } from "@/ui/FieldPair";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { SwitchRow } from "@/ui/SwitchRow";
import { TimeField } from "@/ui/TimeField";
import type { useEventForm } from "./queries";

/**
 * Takes the whole form as the hook returns it, so the type follows the hook when that changes. The
 * requirement fields take the same props, and both groups thus edit the same values.
 */
export type EventFormProps = { form: ReturnType<typeof useEventForm> };

/** What the event is, when and where. */
export const EventFields = ({ form: { bind, toggle } }: EventFormProps) => (
  <>
    <Column gap="m">
      <Field label="Title *" placeholder="Corvane Open Day" {...bind("title")} />
      <Field
        label="Description"
        placeholder="What's happening, who it's for, what to bring…"
        multiline
        {...bind("description")}
      />
    </Column>
    <Section title="WHEN">
      <Column gap="m">
        <FieldPair>
          <DateField label="Start date *" placeholder="2026-08-08" {...bind("startDate")} />
          <TimeField label="Start time" placeholder="12:00" {...bind("startTime")} />
        </FieldPair>
        <FieldFrame hint="An end time needs an end date.">
          <FieldPair>
            <DateField label="End date" placeholder="2026-08-09" {...bind("endDate")} />
            <TimeField label="End time" placeholder="18:00" {...bind("endTime")} />
          </FieldPair>
        </FieldFrame>
      </Column>
    </Section>
    <Section title="WHERE">
      <Column gap="m">
        <Field label="Location name" placeholder="London Corvane" {...bind("location_name")} />
        <Field
          label="Address / how to find it"
          placeholder="Private venue — details after RSVP"
          hint="Everyone who opens the event sees this."
          {...bind("location_address")}
        />
        <Field
          label="Map link"
          placeholder="https://maps.example/…"
          autoCapitalize="none"
          {...bind("location_url")}
        />
      </Column>
    </Section>
    <Section title="DETAILS">
      <Column gap="m">
        <Field
          label="Capacity (blank = unlimited)"
          placeholder="e.g. 20"
          keyboardType="number-pad"
          {...bind("capacity")}
        />
        <SwitchRow
          label="Allow RSVPs"
          hint="Turn off for invite-only events or a mystery line-up. Counts and participant names stay hidden."
          {...toggle("rsvp_enabled")}
        />
        <SwitchRow
          label="Blocks cabinet bookings"
          hint="While the event runs, members can't book a cabinet. Leave on for anything at the dojo."
          {...toggle("blocks_bookings")}
        />
      </Column>
    </Section>
  </>
);
