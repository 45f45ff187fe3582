import { useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { Card } from "@/ui/Card";
import { NamingFields } from "./NamingFields";
import { fetchGroups, groupsQuery } from "./queries";
import type { GroupWrites } from "./useGroupWrites";
import type { Naming } from "./useNaming";

type GroupEditorProps = {
  naming: Naming<UserGroup>;
  writes: GroupWrites;
  onSaved: (group: Id) => void;
};

export function GroupEditor({ naming, writes, onSaved }: GroupEditorProps) {
  const client = useQueryClient();
  const { edited, body } = naming;
  const { run, refuse, feedback } = writes.in("editor");
  const save = () => {
    if (!body.name) return refuse("Group name is required.");
    run(
      {
        send: () =>
          edited ? adminApi.groups.update(edited.id, body) : adminApi.groups.create(body),
        what: { group: edited?.id, body },
        recover: edited
          ? undefined
          : () =>
              lookForNew(
                knownBefore(client.getQueryState<UserGroup[]>(groupsQuery.queryKey)),
                fetchGroups,
                ({ name }) => name === body.name,
              ),
        done: edited ? "Group updated." : "Group created.",
        failed: "Could not save this group.",
        onSuccess(answer) {
          naming.onSaved();
          const id = answer?.id ?? edited?.id;
          if (id === undefined) return;
          changeCached(client, groupsQuery, (groups: UserGroup[]) => {
            const known = groups.some((group) => isSameId(group.id, id))
              ? groups
              : [...groups, { id }];
            return known.map((group) => (isSameId(group.id, id) ? { ...group, ...body } : group));
          });
        },
      },
      (answer) => answer?.id !== undefined && onSaved(answer.id),
    );
  };
  return (
    <Card
      title={edited ? "Edit group" : "Create group"}
      description="Groups bundle permissions, badges, member messaging, and one-time login notices."
    >
      <NamingFields
        naming={naming}
        label="Name"
        lengths={[80, 300]}
        saveLabel={edited ? "Save group" : "Create group"}
        busy={writes.busy}
        onSave={save}
      />
      {feedback}
    </Card>
  );
}
