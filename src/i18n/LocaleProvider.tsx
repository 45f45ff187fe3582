import { createContext, Fragment, type ReactNode, use, useMemo, useState } from "react";
import { createStoredChoice, useStoredSettings } from "@/api/storedSettings";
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

const stored = createStoredChoice("tavoro.locale.preference", "system", isLocalePreference);

/** A change of language remounts everything inside, so that memoised texts can't go stale. */
export function LocaleProvider({ children }: { children: ReactNode }) {
  const [deviceLocale] = useState(detectDeviceLocale);
  const { settings, hydrated } = useStoredSettings(stored);
  const preference = settings.choice;
  const locale = preference === "system" ? deviceLocale : preference;

  // Set before the children render, and also for calls from outside of React.
  setActiveLocale(locale);
  setActiveTranslationLocale(locale);

  const value = useMemo(
    () => ({ locale, preference, setPreference: stored.choose, t }),
    [locale, preference],
  );
  return (
    <LocaleContext value={value}>
      <LocaleKnown value={hydrated}>
        <Fragment key={locale}>{children}</Fragment>
      </LocaleKnown>
    </LocaleContext>
  );
}

export const useTranslation = () => use(LocaleContext);

/**
 * False until the stored language has been read. Screens wait for it: a change of language remounts them, and the link
 * that opened the app would be lost.
 */
export const useLocaleKnown = () => use(LocaleKnown);
