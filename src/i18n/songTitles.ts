import { DEFAULT_LOCALE, type LocaleCode } from "./locale";
import { lookupKey } from "./lookupKey";
import { songTitlesKo } from "./songTitlesKo";

const tables: Partial<Record<LocaleCode, readonly (readonly [string, string])[]>> = {
  ko: songTitlesKo,
};
const indexes = new Map<LocaleCode, Map<string, string>>();
let active: LocaleCode = DEFAULT_LOCALE;

/** Only for `LocaleProvider`. */
export function setActiveLocale(locale: LocaleCode) {
  active = locale;
}

function indexOf(locale: LocaleCode) {
  const table = tables[locale];
  if (!table) return undefined;
  let index = indexes.get(locale);
  if (!index) {
    index = new Map(table.map(([english, shown]) => [lookupKey(english), shown]));
    indexes.set(locale, index);
  }
  return index;
}

export function localizeSongTitle(title: string | number | null | undefined, locale: LocaleCode) {
  // Some titles are numbers, and may be sent as such.
  const text = typeof title === "number" ? String(title) : (title ?? "");
  return text.trim() ? (indexOf(locale)?.get(lookupKey(text)) ?? text) : text;
}

/** The song's title in the app's language, or as the service sent it. */
export const displaySongTitle = (title: string | number | null | undefined) =>
  localizeSongTitle(title, active);
