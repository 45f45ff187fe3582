/*
 * Lists the discounts members have been given, with a form to grant one and a button to revoke
 * those still active. A grant first looks for a discount the member has got in the meantime and is
 * sent only if there is none. After a lost answer the lookup is narrower and asks for the discount
 * just sent. A revoked discount stays in the list and changes its wording, so the list also serves
 * as a history.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { DiscountInput } from "@/api/groups/admin/venue";
import { adminApi } from "@/api/registry";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { unlessDone } from "@/kit/admin/unlessDone";
import { Field } from "@/ui/Field";
import { usePageQuery } from "@/ui/usePageQuery";
import { QueryCard } from "./QueryCard";
import { discountsQuery, lookForDiscount, lookForRevokedDiscount, showChanged } from "./queries";
import type { TabProps } from "./tabProps";
import { type PickedUser, UserForm } from "./UserForm";
import { useTyped } from "./useTyped";
import { VenueRow } from "./VenueRow";

/**
 * The choices are strings for the segmented control and become numbers only when sent: "20" is
 * shown as "20%" and goes out as 20.
 */
const percents = ["10", "20", "50"].map((value) => ({ value, label: `${value}%` }));

type Scope = DiscountInput["applies_to"];

/**
 * Used twice: as the choices in the form, and to find the label for each discount in the list.
 */
const scopes: readonly { value: Scope; label: string }[] = [
  { value: "all", label: "Everything" },
  { value: "monthly", label: "Memberships" },
  { value: "day_pass", label: "Day passes" },
];

/** Who pays less, until it is revoked. */
export function DiscountsTab({ venueId, writes }: TabProps) {
  const { busy } = writes;
  const client = useQueryClient();
  const query = usePageQuery(discountsQuery);
  // The casts keep the types wide. Without them user could only ever be null, and scope would be a
  // plain string that doesn't fit DiscountInput.
  const form = useTyped("discount", {
    user: null as PickedUser | null,
    percent: "10",
    scope: "all" as Scope,
    note: "",
  });
  const { user, percent, scope, note } = form.values;

  function grant() {
    // Nothing happens until both a user and a venue are there; percent and scope always have a
    // value, so they need no check.
    if (!user || !venueId) return;
    const discount: DiscountInput = {
      user_id: user.id,
      venue_id: venueId,
      discount_percent: Number(percent),
      applies_to: scope,
      note: note.trim() || undefined,
    };
    // Made without the discount, so it isn't tied to the chosen percentage. If it finds one of 50%
    // while 20% was about to be granted, the message names the 50% and no request is sent.
    const look = lookForDiscount(client, user);
    writes.run<unknown>({
      sentMark: form.sentMark,
      send: () =>
        unlessDone(
          look,
          (other) => `@${user.username} was given ${other.discount_percent}% off meanwhile.`,
          () => adminApi.venue.grantDiscount(discount),
        ),
      what: discount,
      // Here the discount is passed along, because only one that fits what was sent may count as a
      // success of this grant.
      recover: () => lookForDiscount(client, user, discount),
      done: `Granted ${percent}% to @${user.username}.`,
      failed: "Could not grant this discount.",
      // Empties the user and the note but keeps percentage and scope, so the same discount can be
      // given to the next member right away.
      onSuccess: () => form.edit({ user: null, note: "" }),
    });
  }

  return (
    <>
      <UserForm
        title="Grant a discount"
        {...form.choose("user")}
        sentMark={form.sentMark}
        busy={busy}
        label="Grant discount"
        onSubmit={grant}
      >
        <AdminSegmented label="Discount" options={percents} {...form.choose("percent")} />
        <AdminSegmented label="Applies to" options={scopes} {...form.choose("scope")} />
        <Field
          label="Note"
          placeholder="Optional"
          hint="The member sees this."
          {...form.bind("note")}
        />
      </UserForm>
      <QueryCard
        title="Discounts"
        counts
        query={query}
        errorText="Could not load discounts."
        list={(discounts) => discounts}
        empty="No discounts recorded."
        row={(each) => {
          const { id, note, active } = each;
          // A scope that isn't in the list is labelled "Day passes" below. With a note of "Helper"
          // an entry for "monthly" reads "Memberships • Helper", and without one just
          // "Memberships".
          const scope = scopes.find(({ value }) => value === each.applies_to)?.label;
          return (
            <VenueRow
              key={id}
              person={each}
              fact={`${each.discount_percent ?? "—"}% off`}
              detail={`${scope ?? "Day passes"}${note ? ` • ${note}` : ""}`}
              meta={active ? "Active" : "Revoked"}
              action={
                active
                  ? {
                      label: "Revoke",
                      icon: "trash",
                      disabled: busy,
                      // Offered only while the discount is active, so a revoked one has no button
                      // and can't be revoked again from here.
                      onPress: () =>
                        writes.run({
                          send: () => adminApi.venue.revokeDiscount(id),
                          // Goes by the discount's own id, as the member may have other entries in
                          // the list.
                          recover: () => lookForRevokedDiscount(id),
                          done: "Discount revoked.",
                          failed: "Could not revoke this discount.",
                          // Changes one field of the cached entry instead of removing it. The row
                          // then reads "Revoked" and loses its button.
                          onSuccess: () =>
                            showChanged(client, discountsQuery, { id, active: false }),
                        }),
                    }
                  : undefined
              }
            />
          );
        }}
      />
    </>
  );
}
