/*
 * Keeps the list of users who may buy passes and memberships, with a form to add one and a button
 * on each row to remove one. Both changes need a venue id and go through the shared writes, each
 * with a lookup that can tell after a lost answer whether it took effect. Approving checks for an
 * existing approval before it sends anything, while removing asks the admin first. A removal also
 * takes the row out of the cached list.
 */
import { useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { adminApi } from "@/api/registry";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { unlessDone } from "@/kit/admin/unlessDone";
import { authorName } from "@/kit/people/authorName";
import { Field } from "@/ui/Field";
import { usePageQuery } from "@/ui/usePageQuery";
import { QueryCard } from "./QueryCard";
import { approvedQuery, lookForApproval } from "./queries";
import type { TabProps } from "./tabProps";
import { type PickedUser, UserForm } from "./UserForm";
import { useTyped } from "./useTyped";
import { VenueRow } from "./VenueRow";

/** Who may buy day passes and memberships. */
export function ApprovedTab({ venueId, writes }: TabProps) {
  const { busy } = writes;
  const client = useQueryClient();
  const query = usePageQuery(approvedQuery);
  // The cast widens the type of user, which TypeScript would otherwise infer as null alone, so
  // that a picked user couldn't be stored.
  const form = useTyped("approval", { user: null as PickedUser | null, note: "" });
  const { user, note } = form.values;

  function approve() {
    // Without a picked user or a venue nothing is sent and nothing is reported.
    if (!user || !venueId) return;
    const approval = { user_id: user.id, venue_id: venueId, note: note.trim() || undefined };
    // One lookup with two uses: unlessDone asks it before the request, and recover hands it over
    // for the case that the answer is lost. The flag true looks for an approval that exists.
    const look = lookForApproval(user.id, true);
    writes.run<unknown>({
      send: () =>
        unlessDone(
          look,
          () => `@${user.username} is approved already.`,
          () => adminApi.venue.approveUser(approval),
        ),
      what: approval,
      // Returns the lookup itself and doesn't run it.
      recover: () => look,
      done: `Approved @${user.username}.`,
      failed: "Could not approve this user.",
      onSuccess: form.clear,
    });
  }

  async function remove({ id, username }: PickedUser) {
    // Checked before the question, so nobody is asked to confirm a removal that couldn't be sent.
    if (!venueId || !id) return;
    const question = `Remove ${authorName(username, "Unknown")} from the venue whitelist?`;
    // The write starts only after a yes. Until then it isn't under way, so busy doesn't yet hold
    // the other buttons on its account.
    if (!(await confirmAdmin("Remove approval", question))) return;
    writes.run({
      send: () => adminApi.venue.removeApprovedUser(venueId, id),
      // The flag false turns the lookup around: success is now that the user no longer has an
      // approval.
      recover: () => lookForApproval(id, false),
      done: "Approval removed.",
      failed: "Could not remove this approval.",
      // Filters by the user's id, since that is what the removal was sent with. Ids are compared
      // with isSameId, the shared rule for an Id, and not with a plain ===.
      onSuccess: () =>
        changeCached(client, approvedQuery, (approved: { user_id: Id }[]) =>
          approved.filter(({ user_id }) => !isSameId(user_id, id)),
        ),
    });
  }

  return (
    <>
      <UserForm
        title="Approve a user"
        description="Only approved users can purchase passes or memberships."
        {...form.choose("user")}
        excludeIds={query.data?.map(({ user_id }) => user_id)}
        busy={busy}
        label="Approve user"
        onSubmit={approve}
      >
        <Field label="Note" placeholder="Optional" {...form.bind("note")} />
      </UserForm>
      <QueryCard
        title="Approved users"
        counts
        query={query}
        errorText="Could not load approved users."
        list={(approved) => approved}
        empty="No approved users."
        row={(each) => {
          // The row goes by the user's id and not by an id of the approval, because remove needs
          // the user. The same field tells the form which users to leave out.
          const { user_id: id, username, created_at, approved_by_username: by } = each;
          return (
            <VenueRow
              key={id}
              person={each}
              detail={each.note}
              meta={`Approved ${formatAdminDate(created_at)}${by ? ` by @${by}` : ""}`}
              action={{
                label: "Remove",
                icon: "trash",
                disabled: busy,
                // The handler starts the removal without waiting for it; void marks the promise as
                // left on purpose.
                onPress: () => void remove({ id, username }),
              }}
            />
          );
        }}
      />
    </>
  );
}
