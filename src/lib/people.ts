import { parseDayKey } from "./labels";
import { dayKeyOf } from "./monthGrid";
import { parseServerTime } from "./venueTime";

/** The flag of a two-letter country code, which phones draw from two letters of their own. */
export function getCountryFlag(code: string | null | undefined) {
  const letters = String(code ?? "")
    .trim()
    .toUpperCase();
  if (!/^[A-Z]{2}$/.test(letters)) return "";
  return letters.replace(/./g, (letter) =>
    String.fromCodePoint(0x1f1e6 + letter.charCodeAt(0) - 65),
  );
}

export const GENDER_SYMBOLS = new Map([
  ["male", "♂"],
  ["female", "♀"],
]);

export const getGenderSymbol = (gender: string | null | undefined) =>
  GENDER_SYMBOLS.get(String(gender).toLowerCase()) ?? "";

/** A bare day is that day wherever the phone is; read as UTC it would be the one before in the west. */
function readDay(value: string | null | undefined) {
  const time = parseServerTime(value);
  return Number.isNaN(time) ? time : (parseDayKey(value) ?? time);
}

/** Whole years; nothing for a date that nobody alive can have been born on. */
export function getAge(birthDate: string | null | undefined, now = Date.now()) {
  const born = dayKeyOf(readDay(birthDate));
  const today = dayKeyOf(now);
  const years = Number(today.slice(0, 4)) - Number(born.slice(0, 4));
  const age = today.slice(5) < born.slice(5) ? years - 1 : years;
  return born && age >= 0 && age < 150 ? age : undefined;
}

/** "Joined Mar 2024", with the month as the phone's own language writes it. */
export function formatMemberSince(createdAt: string | null | undefined) {
  const joined = readDay(createdAt);
  if (Number.isNaN(joined)) return "";
  const month = new Date(joined).toLocaleDateString(undefined, { month: "short", year: "numeric" });
  return `Joined ${month}`;
}
