import { useQueryClient } from "@tanstack/react-query";
import type { DiscountInput } from "@/api/groups/admin/venue";
import { adminApi } from "@/api/registry";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { usePageQuery } from "@/ui/usePageQuery";
import { QueryCard } from "./QueryCard";
import { discountsQuery, lookForDiscount } from "./queries";
import { type PickedUser, UserChoice } from "./UserChoice";
import { useTyped } from "./useTyped";
import type { TabProps } from "./useVenueWrites";
import { VenueRow } from "./VenueRow";

const percents = ["10", "20", "50"].map((value) => ({ value, label: `${value}%` }));

type Scope = DiscountInput["applies_to"];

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
  const form = useTyped("discount", {
    user: null as PickedUser | null,
    percent: "10",
    scope: "all" as Scope,
    note: "",
  });
  const { user, percent, scope, note } = form.values;

  function grant() {
    if (!user || !venueId) return;
    const discount: DiscountInput = {
      user_id: user.id,
      venue_id: venueId,
      discount_percent: Number(percent),
      applies_to: scope,
      note: note.trim() || undefined,
    };
    writes.run({
      send: () => adminApi.venue.grantDiscount(discount),
      what: discount,
      recover: () => lookForDiscount(client, user, discount.discount_percent),
      done: `Granted ${percent}% to @${user.username}.`,
      failed: "Could not grant this discount.",
      onSuccess: () => form.edit({ user: null, note: "" }),
    });
  }

  return (
    <>
      <Card title="Grant a discount">
        <UserChoice {...form.choose("user")} disabled={busy} />
        <FieldFrame label="Discount">
          <AdminSegmented options={percents} {...form.choose("percent")} />
        </FieldFrame>
        <FieldFrame label="Applies to">
          <AdminSegmented options={scopes} {...form.choose("scope")} />
        </FieldFrame>
        <Field label="Note" placeholder="Optional" editable={!busy} {...form.bind("note")} />
        <Button
          icon="checkmark"
          label="Grant discount"
          busy={busy}
          disabled={!user}
          onPress={grant}
        />
      </Card>
      <QueryCard
        title="Discounts"
        counts
        query={query}
        errorText="Could not load discounts."
        list={(discounts) => discounts}
        empty="No discounts recorded."
        row={(each) => {
          const { id, username, applies_to, active } = each;
          const scope = scopes.find(({ value }) => value === applies_to)?.label ?? "Day passes";
          return (
            <VenueRow
              key={id}
              person={each}
              title={`@${username} • ${each.discount_percent}% off`}
              detail={each.note ? `${scope} • ${each.note}` : scope}
              meta={active ? "Active" : "Revoked"}
              action={
                active
                  ? {
                      label: "Revoke",
                      of: `${each.discount_percent}% for @${username}`,
                      icon: "trash",
                      disabled: busy,
                      onPress: () =>
                        writes.run({
                          send: () => adminApi.venue.revokeDiscount(id),
                          done: "Discount revoked.",
                          failed: "Could not revoke this discount.",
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
