/*
 * Checks flags, gender symbols, ages and joining dates, with input that can't be used giving an
 * empty text or undefined.
 */
import { formatMemberSince, getAge, getCountryFlag, getGenderSymbol } from "./people";

test("flags of two-letter codes alone", () => {
  expect([" gb ", "GBR", "g1", null].map(getCountryFlag)).toEqual(["🇬🇧", "", "", ""]);
});

test("gender symbols of the two words that have one", () => {
  expect(["Female", "male", "constructor", "", null].map(getGenderSymbol)).toEqual([
    "♀",
    "♂",
    "",
    "",
    "",
  ]);
});

test("no age and no joining date from a date that can't be", () => {
  const now = Date.UTC(2026, 5, 15);
  const age = (birthDate: string | null) => getAge(birthDate, now);
  // In mid-June somebody born on 1876-07-01 is still 149, while 1876-06-01 makes 150, which getAge
  // refuses, and 2026-07-01 makes -1.
  expect(
    ["2026-06-01", "1876-07-01", "1876-06-01", "2026-07-01", "1990-13-01", null].map(age),
  ).toEqual([0, 149, undefined, undefined, undefined, undefined]);
  expect(["soon", "", null].map(formatMemberSince)).toEqual(["", "", ""]);
});
