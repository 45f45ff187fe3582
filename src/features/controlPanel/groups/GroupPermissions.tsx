/*
 * Shows a switch for each controllable feature and grants or removes it for the whole group. The
 * features and the group's granted keys come from two separate queries, and a switch is on when
 * its key is among the granted ones. Each flip is a write in the "permissions" slot, followed on
 * success by an edit of the cached keys that moves the switch.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { SwitchRow } from "@/ui/SwitchRow";
import { usePageQuery } from "@/ui/usePageQuery";
import { featuresQuery } from "../controlledFeatures";
import { fetchPermissions, nameOf, permissionsQuery } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

export function GroupPermissions({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const client = useQueryClient();
  // Only the granted keys go through QueryView, so until the features arrive no switches are
  // drawn.
  const { data: features } = usePageQuery(featuresQuery);
  const permissions = permissionsQuery(group.id);
  const query = usePageQuery(permissions);
  const { run, feedback } = writes.in("permissions");
  const change = (key: string, isOn: boolean) =>
    run({
      send: () => adminApi.groups.setPermission(group.id, key, isOn),
      // Works for both directions: after a grant the key must be in the fresh list, after a
      // removal it must not.
      recover: () =>
        lookWhether(
          () => fetchPermissions(group.id),
          (keys) => keys.includes(key) === isOn,
        ),
      done: isOn ? `Granted ${key} for ${nameOf(group)}.` : `Removed ${key} for ${nameOf(group)}.`,
      failed: "Could not update group permissions.",
      onSuccess: () =>
        changeCached(client, permissions, (keys: string[]) => {
          // Dropping the key before adding it back keeps it from appearing twice if it was already
          // listed.
          const others = keys.filter((each) => each !== key);
          return isOn ? [...others, key] : others;
        }),
    });
  return (
    <Card
      title={`${nameOf(group)} permissions`}
      description="All members inherit enabled features."
    >
      {feedback}
      <QueryView query={query} errorText="Could not load group details.">
        {(granted) =>
          features?.map(({ key, label }) => (
            <SwitchRow
              key={key}
              label={label || key}
              on={granted.includes(key)}
              disabled={writes.busy}
              onChange={(isOn) => change(key, isOn)}
            />
          ))
        }
      </QueryView>
    </Card>
  );
}
