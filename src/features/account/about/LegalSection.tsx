/*
 * Lists the legal pages and the support address as rows that lead out of the app, with the app's
 * version below.
 */
import { appVersion } from "@/platform/appVersion";
import { LEGAL_LINKS, openLegalPage, openSupportEmail, SUPPORT_EMAIL } from "@/shell/legal";
import { Section } from "@/ui/Section";
import { SettingsCard } from "@/ui/SettingsCard";
import { SettingsRow } from "@/ui/SettingsRow";
import { Txt } from "@/ui/Txt";

/**
 * The order here is the order on screen. `as const` keeps the keys as literal types, so they can
 * index `LEGAL_LINKS`.
 */
const pages = ["privacy", "terms", "guidelines"] as const;

export function LegalSection() {
  // Version "2.1" with build "7" gives "Tavoro 2.1 (7) · android". Without a build the brackets
  // go, without a version the whole line.
  const { version, build } = appVersion;
  return (
    <Section title="ABOUT & LEGAL">
      <SettingsCard>
        {pages.map((key) => (
          <SettingsRow
            key={key}
            external
            label={LEGAL_LINKS[key].label}
            onPress={() => void openLegalPage(key)}
          />
        ))}
        <SettingsRow
          external
          label="Support & contact"
          hint={SUPPORT_EMAIL}
          onPress={() => void openSupportEmail()}
        />
      </SettingsCard>
      {!!version && (
        <Txt kind="small" color="textMuted">
          Tavoro {version}
          {!!build && ` (${build})`} · android
        </Txt>
      )}
    </Section>
  );
}
