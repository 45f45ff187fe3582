/*
 * Holds the rules of the place and machine forms, apart from any drawing. A stored record becomes
 * a draft of plain texts, changesOf finds what the user has altered in it, and bodyOf turns texts
 * back into numbers for sending. The two error functions must have passed a draft before it is
 * sent, since bodyOf converts without checking. Fields are matched by name throughout, so a
 * draft's keys are also those of the limits, the errors and the body.
 */
import type { WorldMaxInstallation, WorldMaxPlace } from "@/api/records/worldMax";
import { readWebAddress } from "@/lib/webAddress";
import { INSTALLATION_STATUS } from "../labels";

/** The longest text of each field. */
export const limits = {
  name: 160,
  address: 300,
  city: 100,
  country: 100,
  country_code: 2,
  description: 4000,
  website: 500,
  phone: 80,
  opening_hours: 1000,
  access_notes: 1500,
  quantity: 3,
  price_per_credit: 80,
  notes: 800,
} as const;

/** A form's fields as they are typed. */
export type Draft = Readonly<Record<string, string>>;
/** Messages by field, the first one first. */
export type Errors = Partial<Record<string, string>>;

/** What a place tells in words. */
export const placeTexts = [
  "name",
  "address",
  "city",
  "country",
  "country_code",
  "description",
  "website",
  "phone",
  "opening_hours",
  "access_notes",
] as const;

/** How far a place can lie from 0. */
export const mostDegrees = [
  ["latitude", 90],
  ["longitude", 180],
] as const;

/**
 * A position that isn't finite is shown as an empty field. String writes very small numbers as
 * "1e-7", which readDecimal accepts.
 */
const degreesText = (degrees: number) => (Number.isFinite(degrees) ? String(degrees) : "");

/**
 * What is null begins as an empty text, so leaving such a field empty is no change.
 */
export const placeDraft = (place: WorldMaxPlace) => ({
  ...(Object.fromEntries(placeTexts.map((field) => [field, place[field] ?? ""])) as Record<
    (typeof placeTexts)[number],
    string
  >),
  latitude: degreesText(place.latitude),
  longitude: degreesText(place.longitude),
});

/** Without an installation, what a new one begins with. */
export const machineDraft = (installation?: WorldMaxInstallation) => ({
  game_version_code: installation?.game_version_code ?? "",
  cabinet_code: installation?.cabinet_code ?? "",
  quantity: String(installation?.quantity ?? 1),
  status: installation?.status ?? "active",
  price_per_credit: installation?.price_per_credit ?? "",
  notes: installation?.notes ?? "",
});

const trimmed = (draft: Draft) =>
  Object.fromEntries(Object.entries(draft).map(([field, value]) => [field, value.trim()]));

/** The fields that differ by more than the blanks around them. */
export const changesOf = (stored: Draft, draft: Draft): Draft =>
  Object.fromEntries(
    Object.entries(trimmed(draft)).filter(([field, value]) => value !== stored[field]?.trim()),
  );

/**
 * An empty text would be sent as 0, as Number("") is 0. The range checks refuse it before that.
 */
const numeric = ["latitude", "longitude", "quantity"];

/** The fields as the service wants them. */
export const bodyOf = <Body extends object>(draft: Draft) =>
  Object.fromEntries(
    Object.entries(trimmed(draft)).map(([field, value]) => [
      field,
      numeric.includes(field) ? Number(value) : value,
    ]),
  ) as Body;

/** Not a number for anything but decimal digits: an empty text would be 0. */
const readDecimal = (text: string) =>
  /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text.trim()) ? Number(text) : Number.NaN;

/**
 * Only changed fields are measured, after trimming. A stored text beyond its limit therefore
 * doesn't block a save until somebody edits it.
 */
const tooLong = (changes: Draft): Errors =>
  Object.fromEntries(
    Object.entries(limits)
      .filter(([field, most]) => (changes[field]?.length ?? 0) > most)
      .map(([field, most]) => [field, `Use ${most} characters or fewer.`]),
  );

/**
 * The order of the keys matters: useEditor focuses the first. Texts that are too long come first,
 * and a later message for the same field replaces the words but keeps the place. "NLD" as a
 * country code ends with the message about two letters.
 */
export function placeErrors(stored: Draft, draft: ReturnType<typeof placeDraft>) {
  const changes = changesOf(stored, draft);
  const { country_code: code, website } = changes;
  const errors = tooLong(changes);
  // Read from the draft, not from the changes: a stored name that is too short has to be corrected
  // before anything else can be saved.
  if (draft.name.trim().length < 2) errors.name = "Enter a place name with at least 2 characters.";
  if (code && !/^[A-Z]{2}$/.test(code)) {
    errors.country_code = "Use a two-letter country code, such as NL, or leave it empty.";
  }
  // The address must come back from readWebAddress exactly as typed, apart from blanks around it.
  // Unchanged or emptied, it isn't checked.
  if (website && readWebAddress(website) !== website) {
    errors.website = "Enter a complete http:// or https:// website address, or leave it empty.";
  }
  for (const [field, most] of mostDegrees) {
    // The comparison is negated for the sake of NaN, which is neither within nor beyond a limit.
    // With "> most", an unreadable text would pass.
    if (!(Math.abs(readDecimal(draft[field])) <= most)) {
      errors[field] = `Enter a number from −${most} to ${most}.`;
    }
  }
  return errors;
}

/** The codes are those that can be chosen. */
export function machineErrors(
  stored: Draft,
  draft: ReturnType<typeof machineDraft>,
  codes: { versions: readonly string[]; cabinets: readonly string[] },
) {
  const errors = tooLong(changesOf(stored, draft));
  // The draft itself is checked, so a stored code that can no longer be chosen must be replaced,
  // even if only the notes were edited.
  if (!codes.versions.includes(draft.game_version_code)) {
    errors.game_version_code = "Choose a game version.";
  }
  if (!codes.cabinets.includes(draft.cabinet_code)) errors.cabinet_code = "Choose a cabinet.";
  const quantity = readDecimal(draft.quantity);
  // NaN isn't an integer, so this also refuses empty and unreadable texts. "5e1" is 50 and passes.
  if (!Number.isInteger(quantity) || quantity < 1 || quantity > 50) {
    errors.quantity = "Enter a whole number from 1 to 50.";
  }
  // Own keys only: "toString" would be found with "in".
  if (!Object.hasOwn(INSTALLATION_STATUS, draft.status)) {
    errors.status = "Choose a machine status.";
  }
  return errors;
}
