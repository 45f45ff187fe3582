import type { User } from "@/api/records/account";

const asTyped = (text: string) => text;
const trimmed = (text: string) => text.trim();
const countryCode = (text: string) => text.trim().toUpperCase();
const address = (text: string) => text.trim().toLowerCase();
const whole = (text: string) => Number.parseInt(text, 10);
const decimal = (text: string) => Number.parseFloat(text);

/** How each text of the form is sent. */
const sentAs = {
  avatar: asTyped,
  profile_hero: asTyped,
  email: address,
  description: asTyped,
  gender: asTyped,
  nationality: countryCode,
  date_of_birth: trimmed,
  age: whole,
  height_cm: decimal,
  weight_kg: decimal,
  location_country: asTyped,
  location_country_code: countryCode,
  location_city: asTyped,
};

type TextField = keyof typeof sentAs;
export type ProfileForm = Record<TextField, string> & { show_age: boolean };
export type ProfileChanges = Partial<Pick<User, keyof ProfileForm>>;

const textFields = Object.keys(sentAs) as TextField[];
const figures: readonly TextField[] = ["age", "height_cm", "weight_kg"];

/** The user's record as texts that can be edited. */
export function userToForm(user: User | null | undefined): ProfileForm {
  const textOf = (field: TextField) => {
    const value = user?.[field] ?? "";
    return typeof value === "string" || figures.includes(field) ? String(value) : "";
  };
  const texts = Object.fromEntries(textFields.map((field) => [field, textOf(field)]));
  return { ...(texts as Record<TextField, string>), show_age: !!user?.show_age };
}

/** What is sent for the edited fields. A figure that has been cleared can't be. */
export function buildDirtyPayload(
  { show_age, ...texts }: Partial<ProfileForm>,
  { email }: ProfileForm,
): ProfileChanges {
  const changed = Object.entries(texts)
    .map(([field, text]) => [field, sentAs[field as TextField](text)] as const)
    .filter(([, value]) => typeof value === "string" || Number.isFinite(value))
    // An address in capitals is the same. One that is back as it was is among the edits only if another one was sent.
    .filter(
      ([field, value]) => field !== "email" || texts.email === email || value !== address(email),
    );
  return { ...Object.fromEntries(changed), ...(show_age !== undefined && { show_age }) };
}

/** What is wrong with a date of birth. It may stay empty. */
export function validateDob(text: string | null | undefined) {
  const day = (text ?? "").trim();
  if (!day) return "";
  if (!/^\d{4}-\d\d-\d\d$/.test(day)) return "Use YYYY-MM-DD format.";
  const [year = 0, month = 0, date = 0] = day.split("-").map(Number);
  // An impossible day becomes another one, and so does any year below 100.
  const real = new Date(Date.UTC(year, month - 1, date));
  if (real.getUTCFullYear() !== year || real.getUTCMonth() !== month - 1) return "Not a real date.";
  const thisYear = new Date().getUTCFullYear();
  if (year < 1900 || year > thisYear) return `Year must be between 1900 and ${thisYear}.`;
  return "";
}
