/*
 * Gathers what a player can do about others' behaviour: see who is blocked, read the rules, or
 * write to support. The first row stays in the app through `openPath`, so it isn't marked
 * `external` like the other two.
 */
import { openLegalPage, openSupportEmail, SUPPORT_EMAIL } from "@/shell/legal";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Section } from "@/ui/Section";
import { SettingsCard } from "@/ui/SettingsCard";
import { SettingsRow } from "@/ui/SettingsRow";
import { Txt } from "@/ui/Txt";

/**
 * The guidelines open under the same key as in the legal section. The email differs from the one
 * there: it passes "Safety report" along.
 */
export const PrivacySafetySection = () => (
  <Section title="PRIVACY & SAFETY">
    <SettingsCard>
      <SettingsRow
        label="Blocked users"
        hint="See who you have blocked and unblock them"
        onPress={() => openPath(links.blockedUsers())}
      />
      <SettingsRow
        external
        label="Community Guidelines"
        hint="What is and isn't allowed, and how reports are handled"
        onPress={() => void openLegalPage("guidelines")}
      />
      <SettingsRow
        external
        label="Report a safety issue"
        hint={`Email ${SUPPORT_EMAIL} — reviewed within 24 hours`}
        onPress={() => void openSupportEmail("Safety report")}
      />
    </SettingsCard>
    <Txt kind="small" color="textMuted">
      To report a specific post, comment, message or account, use the … menu on the item itself.
    </Txt>
  </Section>
);
