import { dateFormat } from "./time/dates";
import { dayKeyOf, readDate } from "./time/days";
import { readTime } from "./time/instants";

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

const GENDER_SYMBOLS = new Map([
  ["male", "♂"],
  ["female", "♀"],
]);

export const getGenderSymbol = (gender: string | null | undefined) =>
  GENDER_SYMBOLS.get(String(gender).toLowerCase()) ?? "";

/** Nobody was born or has joined on a day that there wasn't. */
const readRealDate = (value: string | null | undefined) =>
  Number.isNaN(readTime(value)) ? Number.NaN : readDate(value);

/** Whole years; nothing for a date that nobody alive can have been born on. */
export function getAge(birthDate: string | null | undefined, now = Date.now()) {
  const born = dayKeyOf(readRealDate(birthDate));
  const today = dayKeyOf(now);
  const years = Number(today.slice(0, 4)) - Number(born.slice(0, 4));
  const age = today.slice(5) < born.slice(5) ? years - 1 : years;
  return born && age >= 0 && age < 150 ? age : undefined;
}

const monthAndYear = dateFormat({ month: "short", year: "numeric" });

/** "Joined Mar 2024", with the month as the phone's own language writes it. */
export function formatMemberSince(createdAt: string | null | undefined) {
  const month = monthAndYear(readRealDate(createdAt));
  return month && `Joined ${month}`;
}
