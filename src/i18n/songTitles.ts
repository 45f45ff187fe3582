import { DEFAULT_LOCALE, type LocaleCode } from "./locale";
import { songTitlesKo } from "./songTitlesKo";
import { titleKey } from "./titleKey";

const tables: Partial<Record<LocaleCode, readonly (readonly [string, string])[]>> = {
  ko: songTitlesKo,
};
const indexes = new Map<LocaleCode, Map<string, string>>();
let active: LocaleCode = DEFAULT_LOCALE;

/** Called by `LocaleProvider`, before the screens inside it draw. */
export function setActiveLocale(locale: LocaleCode) {
  active = locale;
}

function indexOf(locale: LocaleCode) {
  const table = tables[locale];
  if (!table) return undefined;
  let index = indexes.get(locale);
  if (!index) {
    index = new Map(table.map(([english, shown]) => [titleKey(english), shown]));
    indexes.set(locale, index);
  }
  return index;
}

export function localizeSongTitle(title: string | null | undefined, locale: LocaleCode) {
  const text = title ?? "";
  return text.trim() ? (indexOf(locale)?.get(titleKey(text)) ?? text) : text;
}

/** A song's title as players of the app's language know it, else as the service sent it. */
export const displaySongTitle = (title: string | null | undefined) =>
  localizeSongTitle(title, active);
