/*
 * Warns what a deletion removes and what is kept, and leads on to the page that does it. A press
 * here deletes nothing: it just opens the path from `links`.
 */
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** The way to the page that deletes the account. */
export function DeleteAccountSection() {
  // The border is set through a style, which needs the colour value itself; the other parts take
  // colour names.
  const { theme } = useTheme();
  return (
    <Section title="DELETE ACCOUNT" color="danger">
      <Card title="Delete your account and data" style={{ borderColor: theme.dangerBorder }}>
        <Txt kind="small" color="textMuted">
          Permanently removes your profile, posts, comments, messages, scores and linked services.
          Payment records are kept anonymised for accounting. You will be asked for your password to
          confirm.
        </Txt>
        <Button
          label="Delete account…"
          variant="danger"
          onPress={() => openPath(links.deleteAccount())}
        />
      </Card>
    </Section>
  );
}
