/*
 * Lets the player pick the app's language or follow the system. The choice is held by the locale
 * provider, which also supplies the translated texts shown here.
 */
import { useTranslation } from "@/i18n/LocaleProvider";
import {
  isLocalePreference,
  LOCALE_FLAGS,
  LOCALE_NAMES,
  type LocalePreference,
  SUPPORTED_LOCALES,
} from "@/i18n/locale";
import { NavSelect } from "@/ui/NavSelect";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";

/**
 * Needs a flag for "system" too, as it is looked up like any language.
 */
const option = (value: LocalePreference, name: string) => ({
  value,
  label: `${LOCALE_FLAGS[value]}  ${name}`,
});

export function LanguageSection() {
  // The preference may be "system", while locale is the actual language, whose name the first
  // option shows.
  const { t, locale, preference, setPreference } = useTranslation();
  const title = t("settings.language.label");
  return (
    <Section title={title}>
      <NavSelect
        title={title}
        value={preference}
        onChange={(value) => isLocalePreference(value) && void setPreference(value)}
        options={[
          option("system", `${t("settings.language.systemOption")} · ${LOCALE_NAMES[locale]}`),
          ...SUPPORTED_LOCALES.map((language) => option(language, LOCALE_NAMES[language])),
        ]}
      />
      <Txt kind="small" color="textMuted">
        {t("settings.language.description")}
      </Txt>
      <Txt kind="small" color="textMuted">
        {t("settings.language.songTitlesNote")}
      </Txt>
    </Section>
  );
}
