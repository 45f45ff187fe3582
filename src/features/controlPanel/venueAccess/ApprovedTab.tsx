import { isSameId } from "@/api/address";
import { lookWhether } from "@/api/lostAnswers";
import { adminApi } from "@/api/registry";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAsync } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { usePageQuery } from "@/ui/usePageQuery";
import { QueryCard } from "./QueryCard";
import { approvedQuery } from "./queries";
import { type PickedUser, UserChoice } from "./UserChoice";
import { useTyped } from "./useTyped";
import type { TabProps } from "./useVenueWrites";
import { VenueRow } from "./VenueRow";

const readApproved = async () =>
  (await adminApi.venue.approvedUsers(VENUE_SLUG)).approved_users ?? [];

/** Who may buy day passes and memberships. */
export function ApprovedTab({ venueId, writes }: TabProps) {
  const { busy } = writes;
  const query = usePageQuery(approvedQuery);
  const form = useTyped("approval", { user: null as PickedUser | null, note: "" });
  const { user, note } = form.values;

  function approve() {
    if (!user || !venueId) return;
    const approval = { user_id: user.id, venue_id: venueId, note: note.trim() || undefined };
    writes.run({
      send: () => adminApi.venue.approveUser(approval),
      what: approval,
      recover: () =>
        lookWhether(readApproved, (approved) =>
          approved.some(({ user_id }) => isSameId(user_id, user.id)),
        ),
      done: `Approved @${user.username}.`,
      failed: "Could not approve this user.",
      onSuccess: form.clear,
    });
  }

  async function remove({ id, username }: PickedUser) {
    if (!venueId || !id) return;
    const question = `Remove @${username} from the venue whitelist?`;
    const answer = { confirmLabel: "Remove", destructive: true };
    if (!(await confirmAsync("Remove approval", question, answer))) return;
    writes.run({
      send: () => adminApi.venue.removeApprovedUser(venueId, id),
      recover: () =>
        lookWhether(
          readApproved,
          (approved) => !approved.some(({ user_id }) => isSameId(user_id, id)),
        ),
      done: "Approval removed.",
      failed: "Could not remove this approval.",
    });
  }

  return (
    <>
      <Card
        title="Approve a user"
        description="Only approved users can purchase passes or memberships."
      >
        <UserChoice
          {...form.choose("user")}
          excludeIds={query.data?.map(({ user_id }) => user_id)}
          disabled={busy}
        />
        <Field label="Note" placeholder="Optional" editable={!busy} {...form.bind("note")} />
        <Button
          icon="checkmark"
          label="Approve user"
          busy={busy}
          disabled={!user}
          onPress={approve}
        />
      </Card>
      <QueryCard
        title="Approved users"
        counts
        query={query}
        errorText="Could not load approved users."
        list={(approved) => approved}
        empty="No approved users."
        row={(each) => {
          const { user_id, username, note, created_at, approved_by_username: by } = each;
          return (
            <VenueRow
              key={user_id}
              person={each}
              title={`@${username}`}
              detail={note}
              meta={`Approved ${formatAdminDate(created_at)}${by ? ` by @${by}` : ""}`}
              action={{
                label: "Remove",
                of: `@${username}`,
                icon: "trash",
                disabled: busy,
                onPress: () => void remove({ id: user_id, username }),
              }}
            />
          );
        }}
      />
    </>
  );
}
