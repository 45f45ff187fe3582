/*
 * Collects the participant's details and an emergency contact, and hands them over together as a
 * signed waiver. The values live with the caller: each field reports just its own change, and the
 * new values come back through `typed`. The date of birth takes a detour, since an impossible date
 * is turned into a form that marks it as wrong. Signing opens up only when the whole form is valid
 * and the guest has agreed.
 */
import type { WaiverSignature } from "@/api/groups/events";
import { utcMidnight } from "@/lib/time/days";
import { DateField } from "@/ui/DateField";
import { Field } from "@/ui/Field";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import type { SignFormProps } from "./Acknowledge";
import { DocumentText } from "./DocumentText";
import { Signature } from "./Signature";
import { type WaiverForm, waiverValid } from "./steps";

type WaiverProps = SignFormProps<WaiverSignature> & {
  typed: WaiverForm;
  onChange: (part: Partial<WaiverForm>) => void;
};

/** A day that there isn't, such as "21041998" with the field's hyphens, goes without them, and so can't be signed. */
const birthDate = (text: string) =>
  text.length === 10 && utcMidnight(text) === undefined ? text.replace(/-/g, "") : text;

/** Signed with everything that the venue needs in an emergency. */
export function Waiver({ requirement, typed, onChange, onSign, ...state }: WaiverProps) {
  // Ties a field to its value and reports a change of that field alone, such as { address: "…" }.
  // The caller has to merge it into the rest, or the other fields would be lost.
  const bind = (field: keyof WaiverForm) => ({
    value: typed[field],
    onChangeText: (text: string) => onChange({ [field]: text }),
  });
  // Eight bare digits are the mark that `birthDate` leaves. "2104-19-98" has its ten characters
  // but is no day, so it becomes "21041998" and the error shows. "1998-04-21" stays as it is, and
  // a shorter entry like "1998-04" raises no error yet.
  const isNoDay = /^\d{8}$/.test(typed.date_of_birth);
  // On signing, the trimmed name is written after the typed values and so replaces the untrimmed
  // one. The other fields go out exactly as they were typed.
  return (
    <>
      <DocumentText text={requirement.body} />
      <Section title="PARTICIPANT INFORMATION">
        <Column gap="m">
          <Field
            label="Full legal name"
            placeholder="e.g. Ada Example"
            autoCapitalize="words"
            {...bind("signed_name")}
          />
          <DateField
            label="Date of birth (YYYY-MM-DD)"
            placeholder="1998-04-21"
            value={typed.date_of_birth}
            onChangeText={(text) => onChange({ date_of_birth: birthDate(text) })}
            // A digit more in front would push out the last one, until another date stands there.
            maxLength={isNoDay ? 8 : 10}
            error={isNoDay ? "There is no such day. Enter it as YYYY-MM-DD." : undefined}
          />
          <Field
            label="Address"
            placeholder="Street, city, postcode"
            autoCapitalize="words"
            {...bind("address")}
          />
          <Field
            label="Email"
            placeholder="you@example.com"
            keyboardType="email-address"
            autoCapitalize="none"
            {...bind("email")}
          />
        </Column>
      </Section>
      <Section title="EMERGENCY CONTACT">
        <Column gap="m">
          <Field
            label="Name"
            placeholder="Contact name"
            autoCapitalize="words"
            {...bind("emergency_name")}
          />
          <Field
            label="Relationship"
            placeholder="e.g. partner, parent"
            autoCapitalize="words"
            {...bind("emergency_relationship")}
          />
          <Field
            label="Phone number"
            placeholder="+44 …"
            keyboardType="phone-pad"
            {...bind("emergency_phone")}
          />
        </Column>
      </Section>
      <Signature
        {...state}
        requirement={requirement}
        agreement="I acknowledge that I have read and agree to the terms of this waiver. Typing my name above counts as my signature."
        label="Sign waiver"
        isReady={waiverValid(typed)}
        onSign={() => onSign({ agree: true, ...typed, signed_name: typed.signed_name.trim() })}
      />
    </>
  );
}
