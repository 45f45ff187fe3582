/*
 * Shows who holds a controlled feature individually, and grants it to a picked user or revokes it
 * from a listed one. The chosen key decides which holders are loaded, what the writes are sent for
 * and what the messages call the feature. Both writes go through the same run function, whose busy
 * state disables the picker and the Revoke buttons and whose outcome appears in the banner.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookForGone } from "@/api/lostAnswers";
import type { FeatureHolder, GrantAnswer } from "@/api/records/adminFeatures";
import { adminApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { authorName } from "@/kit/people/authorName";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Settled } from "@/ui/Settled";
import { usePageQuery } from "@/ui/usePageQuery";
import { featuresQuery } from "../controlledFeatures";
import { fetchHolders, holdersQuery } from "./queries";

/** Who may use a controlled feature, besides the members of groups that have it. */
export function FeaturePermissionsAdminPanel() {
  const client = useQueryClient();
  const [key, setKey] = useState("optimise");
  const features = usePageQuery(featuresQuery);
  // Another key makes this another query, so holders of the former feature don't stay under the
  // new name, where Revoke would be sent for the wrong feature.
  const holders = usePageQuery(holdersQuery(key));
  const { busy, run, banner } = useAdminWrites("permissions");
  // An empty label falls back to the key as well, which ?? would not do. Until the features have
  // loaded, the key is shown too.
  const label = features.data?.find((feature) => feature.key === key)?.label || key;

  const grant = ({ id, username }: FeatureHolder) =>
    run<GrantAnswer>({
      // Key and id are those of the moment the user was picked. Switching to another feature
      // meanwhile doesn't redirect the request.
      send: () => adminApi.features.grant(key, id),
      what: [key, id],
      // After a lost answer the holders are read again. If the user is among them, an empty object
      // serves as the answer, and as its added is not false, the message says "Granted". Undefined
      // means that the grant can't be confirmed.
      recover: () => async () => {
        const found = (await fetchHolders(key)).some((holder) => isSameId(holder.id, id));
        return found ? {} : undefined;
      },
      // Only an explicit false means that the user had access before. An answer without this field
      // counts as a new grant.
      done: (answer) =>
        answer?.added === false
          ? `${authorName(username)} already has access.`
          : `Granted ${label} to ${authorName(username)}.`,
      failed: "Could not grant access.",
    });

  const revoke = ({ id, username }: FeatureHolder) =>
    run({
      send: () => adminApi.features.revoke(key, id),
      // The other way round from granting: here it is the absence of the user from the fresh list
      // that shows the success.
      recover: () => lookForGone(() => fetchHolders(key), id),
      done: `Removed ${label} from ${authorName(username)}.`,
      failed: "Could not revoke access.",
      // Takes the row out of the cached list of this feature without waiting for another load.
      // Lists of other features are not touched.
      onSuccess: () =>
        changeCached(client, holdersQuery(key), (all: FeatureHolder[]) =>
          all.filter((holder) => !isSameId(holder.id, id)),
        ),
    });

  // The picker leaves out those who already hold the feature, as far as the list has loaded. A
  // grant to one of them can still happen if a colleague was quicker, and then gets the "already
  // has access" message.
  return (
    <Card
      title="Feature permissions"
      description="Grant individual access to controlled Tavoro features. Group-level permissions are managed separately."
      right={
        <RefreshButton
          query={{
            isFetching: holders.isFetching,
            // Reloads the features along with the holders, although the button shows progress for
            // the holders alone.
            refetch: () => Promise.all([features.refetch(), holders.refetch()]),
          }}
        />
      }
    >
      <AdminSegmented
        label="Feature"
        options={(features.data ?? []).map(({ key, label }) => ({
          value: key,
          label: label || key,
        }))}
        value={key}
        onChange={(next) => {
          // The banner names the feature of the last write, so it would be misleading above the
          // list of another one.
          banner.onDismiss();
          setKey(next);
        }}
      />
      <AdminUserPicker
        label={`Grant ${label}`}
        excludeIds={holders.data?.map(({ id }) => id)}
        disabled={busy}
        onSelect={grant}
      />
      <AdminFeedback {...banner} />
      <QueryView
        query={holders}
        errorText="Could not load feature permissions."
        empty={<AdminEmpty>No users currently have this individual permission.</AdminEmpty>}
      >
        {(users) => (
          <Settled ids={users.map(({ id }) => id)}>
            {users.map((user) => (
              <QuietBoundary key={user.id}>
                <AdminDataRow
                  stackActions
                  leading={<Avatar image={user.avatar} letterOf={user.username || "?"} size={36} />}
                  title={authorName(user.username)}
                  detail={user.email}
                  actions={
                    <Button
                      small
                      variant="danger"
                      icon="trash"
                      label="Revoke"
                      accessibilityLabel={`Revoke ${label} from ${authorName(user.username)}`}
                      disabled={busy}
                      onPress={() => revoke(user)}
                    />
                  }
                />
              </QuietBoundary>
            ))}
          </Settled>
        )}
      </QueryView>
    </Card>
  );
}
