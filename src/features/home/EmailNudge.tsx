/*
 * Draws a card that leads a signed-in user without an email address to the profile editor. The
 * user comes from the session, and the only state of its own is whether the card was dismissed. It
 * returns null without a user, after a dismissal and once an address is there.
 */
import { useState } from "react";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** Asks users without an email address for one: they couldn't reset a forgotten password. */
export function EmailNudge() {
  const { theme } = useTheme();
  const { user } = useAuth();
  // Kept in this component only and stored nowhere, so a fresh mount asks again.
  const [dismissed, setDismissed] = useState(false);
  // Stands below the hooks, since React needs the same hooks called on each render. An address of
  // blanks alone trims to an empty string and counts as missing.
  if (!user || dismissed || user.email?.trim()) return null;
  return (
    <Card
      padded={false}
      style={{ padding: space.m, backgroundColor: theme.accentTint, borderColor: theme.accent }}
    >
      <Row gap="m">
        <IconSymbol name="lock.fill" size={16} color="accent" />
        <Column fill gap="xxs">
          <Txt kind="label" weight="800">
            Add your email
          </Txt>
          <Txt kind="small" color="textMuted">
            It’s the only way to reset a forgotten password — and where your play digests will land.
          </Txt>
        </Column>
        <Button
          small
          label="Add"
          accessibilityLabel="Add your email"
          onPress={() => openPath(links.editProfile())}
        />
        <IconButton
          icon="xmark"
          label="Dismiss"
          size={13}
          box={24}
          hitSlop={10}
          color="textDim"
          onPress={() => setDismissed(true)}
        />
      </Row>
    </Card>
  );
}
