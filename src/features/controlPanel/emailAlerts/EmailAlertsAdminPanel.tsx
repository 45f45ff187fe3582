/*
 * Shows the signed-in admin's e-mail alerts as a list of switches, with the address they go to or
 * a notice that there is none. The switches store their own changes and put them into the cached
 * settings, so the panel merely draws what the query holds. What it keeps itself is the last
 * outcome, shared by all of them.
 */
import { useState } from "react";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import type { Ending } from "@/kit/admin/useAdminWrites";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { AlertSwitch } from "./AlertSwitch";
import { emailAlertsQuery } from "./queries";

/** Which events send an e-mail to whoever is signed in. */
export function EmailAlertsAdminPanel() {
  const query = usePageQuery(emailAlertsQuery);
  // One outcome for the whole list: a press on a switch clears what another one told before, and
  // dismissing the message does the same.
  const [told, tell] = useState<Ending>({});
  // Without an address the switches can still be used; the notice tells that nothing will be sent
  // yet.
  return (
    <Card
      title="Email alerts"
      description="Get an email when money moves. These are your settings alone — other admins choose their own."
    >
      <AdminFeedback {...told} onDismiss={() => tell({})} />
      <QueryView query={query} errorText="Could not load your alert settings.">
        {({ email, deliverable, categories }) => (
          <>
            {deliverable ? (
              <Txt kind="small" color="textDim">
                Sending to {email || "your account’s address"}
              </Txt>
            ) : (
              <Notice
                stay
                title="No email address on your account"
                text="Alerts you turn on here will not be sent until you add one in your profile."
              />
            )}
            {categories.map((category) => (
              <AlertSwitch key={category.key} category={category} tell={tell} />
            ))}
            <Txt kind="caption" color="textDim">
              In-app notifications are unaffected — this only controls email.
            </Txt>
          </>
        )}
      </QueryView>
    </Card>
  );
}
