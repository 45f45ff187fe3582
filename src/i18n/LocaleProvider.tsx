import { createContext, Fragment, type ReactNode, use, useMemo, useState } from "react";
import { useStoredChoice } from "@/platform/useStoredChoice";
import { detectDeviceLocale } from "./deviceLocale";
import {
  DEFAULT_LOCALE,
  isLocalePreference,
  type LocaleCode,
  type LocalePreference,
} from "./locale";
import { setActiveLocale } from "./songTitles";
import { setActiveTranslationLocale, t } from "./texts";

type LocaleContextValue = {
  locale: LocaleCode;
  preference: LocalePreference;
  setPreference: (value: LocalePreference) => Promise<void>;
  t: typeof t;
};

const LocaleContext = createContext<LocaleContextValue>({
  locale: DEFAULT_LOCALE,
  preference: "system",
  setPreference: async () => {},
  t,
});

const LocaleKnown = createContext(true);

/** Remounts everything inside when the language changes, so components may hold on to their texts. */
export function LocaleProvider({ children }: { children: ReactNode }) {
  const [deviceLocale] = useState(detectDeviceLocale);
  const stored = useStoredChoice("tavoro.locale.preference", "system", isLocalePreference);
  const { choice: preference, choose: setPreference, settled } = stored;
  const locale = preference === "system" ? deviceLocale : preference;

  // During render, so that it is set before the children, and for calls from outside of components.
  setActiveLocale(locale);
  setActiveTranslationLocale(locale);

  const value = useMemo(
    () => ({ locale, preference, setPreference, t }),
    [locale, preference, setPreference],
  );
  return (
    <LocaleContext value={value}>
      <LocaleKnown value={settled}>
        <Fragment key={locale}>{children}</Fragment>
      </LocaleKnown>
    </LocaleContext>
  );
}

export const useTranslation = () => use(LocaleContext);

/**
 * False until the stored language has been read. Pages wait for it: a change of language remounts them, and the link
 * that opened the app would be lost.
 */
export const useLocaleKnown = () => use(LocaleKnown);
