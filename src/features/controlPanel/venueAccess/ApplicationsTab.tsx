/*
 * Shows the applications to visit the venue from a single query, split into a card of pending ones
 * with a form each and a card of decided ones. A decision goes through the writes passed in, and
 * on success the cached application is patched. As both cards filter the same cached list, that
 * patch moves the application from one to the other. Typed notes are kept per application, apart
 * from the list itself.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { VisitApplication } from "@/api/records/venueAccess";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { authorName } from "@/kit/people/authorName";
import { decideApplication, isPending, lookForDecision } from "@/kit/venue/applications";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { QueryCard, Rows } from "./QueryCard";
import { applicationsQuery, showChanged } from "./queries";
import { useTyped } from "./useTyped";
import { VenueRow } from "./VenueRow";

/** Who would like to visit the venue, and who has let in whom. */
export function ApplicationsTab({ writes }: { writes: AdminWrites }) {
  const query = usePageQuery(applicationsQuery);
  // Undefined until there is data, which keeps the second card away instead of showing "Decided
  // (0)". It uses the opposite of the first card's filter, so an application is in one card or the
  // other and never in both.
  const decided = query.data?.filter((each) => !isPending(each));
  return (
    <>
      <QueryCard
        title="Pending applications"
        counts
        description="People asking to visit the dojo. Approving grants venue access immediately — same as the whitelist."
        query={query}
        errorText="Could not load visit applications."
        list={(all) => all.filter(isPending)}
        empty="No pending applications."
        row={(each) => <Pending key={each.id} application={each} writes={writes} />}
      />
      {decided && (
        <Card
          title={`Decided (${decided.length})`}
          description="The audit trail — who let each visitor in."
        >
          <Rows
            list={decided}
            empty="Nothing decided yet."
            row={(each) => {
              // Whatever isn't "approved" is worded as declined here, so a new kind of decided
              // status would need a word of its own.
              const word = each.status === "approved" ? "Approved" : "Declined";
              // Without a recorded name the row reads "by admin", with no @, so that it can't be
              // taken for a username.
              const who = each.decided_by_username ? `@${each.decided_by_username}` : "admin";
              return (
                <VenueRow
                  key={each.id}
                  person={each}
                  detail={each.admin_note ? `${word} • ${each.admin_note}` : word}
                  meta={`${word} by ${who} • ${formatAdminDate(each.decided_at)}`}
                />
              );
            }}
          />
        </Card>
      )}
    </>
  );
}

type PendingProps = { application: VisitApplication; writes: AdminWrites };

/**
 * One pending application with its note and the two decisions. The rows share one writes object,
 * so while it is busy the note and buttons of every pending row are held, not just those of the
 * row that was pressed.
 */
function Pending({ application, writes }: PendingProps) {
  const { id, username, avatar, email, created_at, experience, preferred_date } = application;
  const name = authorName(username, "Unknown");
  const { busy, run } = writes;
  const client = useQueryClient();
  // The id in the key keeps a note with its own application when the rows around it change.
  const form = useTyped(`application ${id}`, { note: "" });
  // Empty parts drop out before joining. An experience of "Beginner" without a preferred date
  // gives just "Beginner", and with neither the line isn't rendered.
  const about = [
    experience,
    preferred_date && `Wants to visit ${formatAdminDate(preferred_date, false)}`,
  ]
    .filter(Boolean)
    .join(" • ");

  // Both buttons end here and differ only in the flag, which picks the request, the report and the
  // new status together.
  const decide = (approve: boolean) => {
    // A note of nothing but spaces becomes undefined. The request, the lookup and the cache patch
    // all use this value, so they agree on what was sent.
    const note = form.values.note.trim() || undefined;
    run({
      send: () => decideApplication(application, approve, note),
      what: { id, approve, note },
      // After a lost answer, looks for this very decision with the same flag and note, not for
      // just any decision on the application.
      recover: () => lookForDecision(application, approve, note),
      done: `${approve ? "Approved" : "Declined"} ${name}.`,
      failed: "Could not record that decision.",
      onSuccess() {
        // The note is dropped only on success; after a failure it stays in the field for another
        // try.
        form.clear();
        // Fills in what the decided card reads, with the time taken from this device's clock. The
        // name of whoever decided isn't among these fields, so a record without one is shown as
        // decided by "admin".
        showChanged<VisitApplication>(client, applicationsQuery, {
          id,
          status: approve ? "approved" : "declined",
          admin_note: note,
          decided_at: new Date().toISOString(),
        });
      },
    });
  };

  return (
    <Column gap="m" style={{ paddingBottom: 16 }}>
      <Rule />
      <Row gap="m">
        <Avatar image={avatar} size={40} letterOf={username || "?"} />
        <Column fill gap="xxs">
          <Txt kind="label">{name}</Txt>
          <Txt kind="caption" color="textDim">
            Applied {formatAdminDate(created_at)}
            {email ? ` • ${email}` : ""}
          </Txt>
        </Column>
      </Row>
      {!!about && <Txt kind="small">{about}</Txt>}
      {!!application.message && (
        <Txt kind="small" color="textMuted" style={{ fontStyle: "italic" }}>
          “{application.message}”
        </Txt>
      )}
      <Field
        label="Note"
        placeholder="Optional — the applicant sees this"
        editable={!busy}
        {...form.bind("note")}
      />
      <Row gap="s" wrap>
        <Button
          icon="checkmark"
          label="Approve"
          accessibilityLabel={`Approve ${name}`}
          busy={busy}
          onPress={() => decide(true)}
        />
        <Button
          variant="danger"
          icon="xmark"
          label="Decline"
          accessibilityLabel={`Decline ${name}`}
          disabled={busy}
          onPress={() => decide(false)}
        />
      </Row>
    </Column>
  );
}
