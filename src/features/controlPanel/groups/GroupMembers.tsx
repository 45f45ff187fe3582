import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookForGone } from "@/api/lostAnswers";
import type { GroupMember, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { Card } from "@/ui/Card";
import { confirmAsync } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { GroupMemberRow } from "./GroupMemberRow";
import { fetchMembers, membersQuery } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

type GroupMembersProps = {
  group: UserGroup;
  groups: readonly UserGroup[];
  writes: GroupWrites;
};

export function GroupMembers({ group, groups, writes }: GroupMembersProps) {
  const client = useQueryClient();
  const listed = membersQuery(group.id);
  const query = usePageQuery(listed);
  const [targets, setTargets] = useState<Record<Id, Id | undefined>>({});
  const { run, feedback } = writes.in("members");
  const others = groups.flatMap(({ id, name }) =>
    isSameId(id, group.id) ? [] : [{ value: id, label: name ?? "" }],
  );
  const takeOut = (id: Id) =>
    changeCached(client, listed, (members: GroupMember[]) =>
      members.filter((member) => !isSameId(member.id, id)),
    );
  const remove = async ({ id, username }: GroupMember) => {
    const question = `Remove @${username} from ${group.name}?`;
    const options = { confirmLabel: "Remove", destructive: true };
    if (!(await confirmAsync("Remove member", question, options))) return;
    run({
      send: () => adminApi.groups.removeMember(group.id, id),
      recover: () => lookForGone(() => fetchMembers(group.id), id),
      done: `Removed @${username}.`,
      failed: "Could not remove this member.",
      onSuccess: () => takeOut(id),
    });
  };
  const move = ({ id, username }: GroupMember, target: Id) =>
    run(
      {
        send: () => adminApi.groups.moveMember(group.id, id, target),
        done: `Moved @${username}.`,
        failed: "Could not move this member.",
        onSuccess: () => takeOut(id),
      },
      () => setTargets((now) => ({ ...now, [id]: undefined })),
    );
  return (
    <Card
      eyebrow={group.name ?? ""}
      title={`Members (${query.data?.length ?? "…"})`}
      description="Add, remove, or move people between groups."
      right={<RefreshButton query={query} />}
    >
      {feedback}
      <QueryView query={query} errorText="Could not load group details.">
        {(members) => (
          <>
            <AdminUserPicker
              label="Add member"
              placeholder="Add a member by username…"
              excludeIds={members.map(({ id }) => id)}
              disabled={writes.busy}
              onSelect={({ id, username }) =>
                run({
                  send: () => adminApi.groups.addMember(group.id, id),
                  done: `Added @${username} to ${group.name}.`,
                  failed: "Could not add this member.",
                })
              }
            />
            {!members.length && <AdminEmpty>No members in this group.</AdminEmpty>}
            {members.map((member) => (
              <GroupMemberRow
                key={member.id}
                member={member}
                groups={others}
                target={targets[member.id]}
                busy={writes.busy}
                onTarget={(target) => setTargets((now) => ({ ...now, [member.id]: target }))}
                onMove={(target) => move(member, target)}
                onRemove={() => void remove(member)}
              />
            ))}
          </>
        )}
      </QueryView>
    </Card>
  );
}
