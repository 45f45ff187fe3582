/*
 * Lays out the text fields and choices of the profile editor in four sections. It keeps no state:
 * each field is tied to the form by `bind`, `choose` or `toggle` under the name of its value, and
 * the form comes from the screen. The small functions at the top tidy what is typed before it
 * becomes a value.
 */
import { DateField } from "@/ui/DateField";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Segments } from "@/ui/Segments";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import type { useProfileForm } from "./useProfileForm";

/**
 * "jpn" becomes "JP". Cutting comes last because upper case can lengthen a text, as "ß" becomes
 * "SS". Only case and length are handled, not whether such a country exists.
 */
const typedCode = (text: string) => text.toUpperCase().slice(0, 2);
/**
 * Drops all but 0 to 9, so "1 7" becomes "17" and a text without digits becomes empty. The result
 * is still a string.
 */
const digits = (text: string) => text.replace(/\D/g, "");
/** Some phones offer only a comma for the fraction. */
const typedDecimal = (text: string) => text.replace(",", ".").replace(/[^\d.]/g, "");

/**
 * The empty value is a choice like the others, so a gender given earlier can be taken back.
 */
const genders = [
  { value: "", label: "Prefer not to say" },
  { value: "male", label: "Male" },
  { value: "female", label: "Female" },
  { value: "other", label: "Other" },
];

/**
 * Shared by the field's limit and the counter below it, so that the two agree. The counter uses
 * the string's length, where one emoji usually takes two or more.
 */
const maxBio = 400;

/**
 * The type follows whatever the hook returns. The import is for the type alone: this component
 * doesn't call the hook but gets the form that the screen already holds.
 */
type ProfileFieldsProps = { username: string; form: ReturnType<typeof useProfileForm> };

/**
 * The username comes apart from the form because it is shown but can't be edited. Height and
 * weight share one filter that turns "72,5" into "72.5", and their limit of five characters leaves
 * room for "172.5". Age takes whole digits only.
 */
export function ProfileFields({ username, form }: ProfileFieldsProps) {
  // `values` is read just for the hints. The email is trimmed there, so spaces alone still show
  // the hint that asks for an address.
  const { values, bind } = form;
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
            {...bind("email")}
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
            placeholder="you@example.com"
            hint={
              values.email.trim()
                ? "Private. Used for order receipts and resetting your password."
                : "Add one so order receipts and password resets can reach you. Never shown on your profile."
            }
          />
          <Field
            label="Bio"
            {...bind("description")}
            multiline
            maxLength={maxBio}
            placeholder="Tell other players what you're into…"
            hint={`${values.description.length}/${maxBio}`}
          />
        </Column>
      </Section>
      <Section title="PERSONAL">
        <Column gap="m">
          <FieldFrame label="Gender">
            <Segments look="accent" options={genders} {...form.choose("gender")} />
          </FieldFrame>
          <Field
            label="Nationality (ISO code)"
            {...bind("nationality", typedCode)}
            autoCapitalize="characters"
            maxLength={2}
            placeholder="JP, US, KR…"
            hint="Two-letter ISO 3166-1 code drives your flag emoji."
          />
          <DateField
            label="Date of birth"
            {...bind("date_of_birth")}
            error={form.dobError}
            hint="Hyphens are added automatically as you type."
          />
          <SwitchRow
            label="Show age on profile"
            hint="When off, your DOB stays private."
            {...form.toggle("show_age")}
          />
        </Column>
      </Section>
      <Section title="LOCATION">
        <Column gap="m">
          <Field
            label="Country"
            {...bind("location_country")}
            autoCapitalize="words"
            maxLength={60}
            placeholder="Japan"
          />
          <Field
            label="Country code (ISO)"
            {...bind("location_country_code", typedCode)}
            autoCapitalize="characters"
            maxLength={2}
            placeholder="JP"
          />
          <Field
            label="City"
            {...bind("location_city")}
            autoCapitalize="words"
            maxLength={80}
            placeholder="Tokyo"
          />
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
            {...bind("age", digits)}
            keyboardType="number-pad"
            maxLength={3}
            placeholder="—"
          />
          <Field
            label="Height (cm)"
            {...bind("height_cm", typedDecimal)}
            keyboardType="decimal-pad"
            maxLength={5}
            placeholder="—"
          />
          <Field
            label="Weight (kg)"
            {...bind("weight_kg", typedDecimal)}
            keyboardType="decimal-pad"
            maxLength={5}
            placeholder="—"
          />
        </Column>
      </Section>
    </>
  );
}
