import { en, type TextKey, type TextTable } from "./en";
import { es } from "./es";
import { id } from "./id";
import { ko } from "./ko";
import { DEFAULT_LOCALE, type LocaleCode } from "./locale";

type TextParams = Record<string, unknown>;

const tables: Record<LocaleCode, TextTable> = { en, ko, es, id };
let active: LocaleCode = DEFAULT_LOCALE;

/** Only for `LocaleProvider`, which remounts all screens so that none keeps a text in the old language. */
export function setActiveTranslationLocale(locale: LocaleCode) {
  active = locale;
}

/** Replaces "{{name}}". A missing value leaves the placeholder visible. */
export function interpolate(template: string, params?: TextParams) {
  if (!params) return template;
  return template.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) =>
    String((Object.hasOwn(params, name) ? params[name] : undefined) ?? placeholder),
  );
}

function translate(
  table: Partial<Record<string, string>> | undefined,
  fallback: Partial<Record<string, string>>,
  key: string,
  params?: TextParams,
) {
  return interpolate(String(table?.[key] ?? fallback[key] ?? key), params);
}

export function t(key: TextKey, params?: TextParams) {
  return translate(tables[active], en, key, params);
}
