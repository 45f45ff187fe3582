/*
 * Turns the status of an application into one card: still waiting, approved with a link to
 * check-in, or declined with an invitation to apply again.
 */
import type { VisitApplication } from "@/api/records/venueAccess";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** What has become of an application. */
export function ApplicationState({ application }: { application: VisitApplication }) {
  // Only the approved card needs the theme, but a hook must run on every render, so it comes
  // before the first return.
  const { theme } = useTheme();
  const { status, preferred_date, admin_note } = application;
  if (status === "pending") {
    // For Saturday, the sentence ends in (you asked about Saturday). Without a date, not even the
    // space is added.
    const date = preferred_date ? ` (you asked about ${preferred_date})` : "";
    return (
      <Card title="Application in — nice one 🎉">
        <Txt color="textMuted">
          We've got it and you'll hear back soon. You'll get a notification either way{date}.
        </Txt>
      </Card>
    );
  }
  if (status === "approved") {
    return (
      <Card
        title="You're approved ✅"
        style={{ borderColor: thin(markOf(theme, "emerald").ink, 0.5) }}
      >
        <Txt color="textMuted">Come on down — check in at a machine when you arrive.</Txt>
        <Button role="link" label="Open check-in" onPress={() => openPath(links.checkIn())} />
      </Card>
    );
  }
  // A status that isn't known here shows no card, rather than a wrong one.
  if (status !== "declined") return null;
  const note = admin_note ? ` — "${admin_note}"` : "";
  return (
    <Card title="Not this time">
      <Txt color="textMuted">
        Your last application wasn't approved{note}. You're welcome to apply again below.
      </Txt>
    </Card>
  );
}
