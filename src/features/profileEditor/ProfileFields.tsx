import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Segments } from "@/ui/Segments";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import { formatDobInput, type TextField } from "./profileForm";
import type { useProfileForm } from "./useProfileForm";

const asTyped = (text: string) => text;
const countryCode = (text: string) => text.toUpperCase().slice(0, 2);
const digits = (text: string) => text.replace(/\D/g, "");
/** Some phones offer only a comma for the fraction. */
const decimal = (text: string) => text.replace(",", ".").replace(/[^\d.]/g, "");

const genders = [
  { value: "", label: "Prefer not to say" },
  { value: "male", label: "Male" },
  { value: "female", label: "Female" },
  { value: "other", label: "Other" },
];

const maxBio = 400;

type ProfileFieldsProps = Pick<ReturnType<typeof useProfileForm>, "form" | "edit" | "dobError"> & {
  username: string;
};

export function ProfileFields({ username, form, edit, dobError }: ProfileFieldsProps) {
  const bound = (field: TextField, store = asTyped) => ({
    value: form[field],
    onChangeText: (text: string) => edit({ [field]: store(text) }),
  });
  return (
    <>
      <Section title="IDENTITY">
        <Column gap="m">
          <Field
            label="Username"
            value={username}
            editable={false}
            hint="Username cannot be changed."
          />
          <Field
            label="Email"
            {...bound("email")}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="email"
            placeholder="you@example.com"
            hint={
              form.email.trim()
                ? "Private. Used for order receipts and resetting your password."
                : "Add one so order receipts and password resets can reach you. Never shown on your profile."
            }
          />
          <Field
            label="Bio"
            {...bound("description")}
            multiline
            maxLength={maxBio}
            placeholder="Tell other players what you're into…"
            hint={`${form.description.length}/${maxBio}`}
          />
        </Column>
      </Section>
      <Section title="PERSONAL">
        <Column gap="m">
          <FieldFrame label="Gender">
            <Segments
              look="accent"
              options={genders}
              value={form.gender}
              onChange={(gender) => edit({ gender })}
            />
          </FieldFrame>
          <Field
            label="Nationality (ISO code)"
            {...bound("nationality", countryCode)}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={2}
            placeholder="JP, US, KR…"
            hint="Two-letter ISO 3166-1 code drives your flag emoji."
          />
          <Field
            label="Date of birth"
            {...bound("date_of_birth", formatDobInput)}
            keyboardType="number-pad"
            autoCorrect={false}
            maxLength={10}
            placeholder="YYYY-MM-DD"
            error={dobError}
            hint="Hyphens are added automatically as you type."
          />
          <SwitchRow
            label="Show age on profile"
            hint="When off, your DOB stays private."
            on={form.show_age}
            onChange={(show_age) => edit({ show_age })}
          />
        </Column>
      </Section>
      <Section title="LOCATION">
        <Column gap="m">
          <Field
            label="Country"
            {...bound("location_country")}
            maxLength={60}
            placeholder="Japan"
          />
          <Field
            label="Country code (ISO)"
            {...bound("location_country_code", countryCode)}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={2}
            placeholder="JP"
          />
          <Field label="City" {...bound("location_city")} maxLength={80} placeholder="Tokyo" />
        </Column>
      </Section>
      <Section title="HEALTH (OPTIONAL)">
        <Column gap="m">
          <Txt kind="small" color="textMuted">
            We use weight to personalize kcal estimates after each session. Numbers stay private to
            you.
          </Txt>
          <Field
            label="Age (years)"
            {...bound("age", digits)}
            keyboardType="number-pad"
            maxLength={3}
            placeholder="—"
          />
          <Field
            label="Height (cm)"
            {...bound("height_cm", decimal)}
            keyboardType="decimal-pad"
            maxLength={5}
            placeholder="—"
          />
          <Field
            label="Weight (kg)"
            {...bound("weight_kg", decimal)}
            keyboardType="decimal-pad"
            maxLength={5}
            placeholder="—"
          />
        </Column>
      </Section>
    </>
  );
}
