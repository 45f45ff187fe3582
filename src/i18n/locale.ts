/**
 * Defines the languages of the app and picks one from a list of candidates. The code types are
 * derived from this array, so a new entry makes the compiler ask for its name and flag below. The
 * first supported candidate wins, with English if there is none.
 */
export const SUPPORTED_LOCALES = ["en", "ko", "es", "id"] as const;
export type LocaleCode = (typeof SUPPORTED_LOCALES)[number];
export type LocalePreference = "system" | LocaleCode;

export const DEFAULT_LOCALE: LocaleCode = "en";

export const LOCALE_NAMES: Record<LocaleCode, string> = {
  en: "English",
  ko: "한국어",
  es: "Español",
  id: "Bahasa Indonesia",
};

export const LOCALE_FLAGS: Record<LocalePreference, string> = {
  system: "🌐",
  en: "🇬🇧",
  ko: "🇰🇷",
  es: "🇪🇸",
  id: "🇮🇩",
};

function isSupportedLocale(value: unknown): value is LocaleCode {
  return SUPPORTED_LOCALES.includes(value as LocaleCode);
}

export function isLocalePreference(value: unknown): value is LocalePreference {
  return value === "system" || isSupportedLocale(value);
}

/** The supported language of a tag such as "es_MX", if any. */
function normalizeLocale(value: unknown): LocaleCode | undefined {
  // Only the part before the first separator counts: " EN-gb " gives "en". Null and undefined
  // become an empty text, which is not supported.
  const [language] = String(value ?? "")
    .trim()
    .toLowerCase()
    .split(/[-_]/);
  return isSupportedLocale(language) ? language : undefined;
}

export function pickLocale(candidates: readonly unknown[]): LocaleCode {
  for (const candidate of candidates) {
    const locale = normalizeLocale(candidate);
    if (locale) return locale;
  }
  return DEFAULT_LOCALE;
}
