/*
 * Shows a group's members and handles adding, moving and removing them. All three writes share the
 * "members" slot, and each pairs its request with a recovery check that reads the member lists
 * afresh to learn whether the change took place. Removing and moving also take the person out of
 * this group's cached list on success. The refresh button reaches further than the list, since it
 * reloads the group's permissions and badges too.
 */
import { useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { lookForGone, lookWhether } from "@/api/lostAnswers";
import type { GroupMember, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { authorName } from "@/kit/people/authorName";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { GroupMemberRow } from "./GroupMemberRow";
import { badgesQuery, fetchMembers, membersQuery, nameOf, permissionsQuery } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

const api = adminApi.groups;

/**
 * Builds the check without running it; the result is a function that fetches the group's members
 * and tells whether this one is among them.
 */
const lookForMember = (group: Id, id: Id) =>
  lookWhether(
    () => fetchMembers(group),
    (now) => now.some((member) => isSameId(member.id, id)),
  );

type GroupMembersProps = {
  group: UserGroup;
  groups: readonly UserGroup[];
  writes: GroupWrites;
};

export function GroupMembers({ group, groups, writes }: GroupMembersProps) {
  const client = useQueryClient();
  const listed = membersQuery(group.id);
  const query = usePageQuery(listed);
  const { run, feedback } = writes.in("members");
  // Filters and maps in one pass, leaving out the group on show so that nobody can be moved to
  // where they already are.
  const others = groups.flatMap((each) =>
    isSameId(each.id, group.id) ? [] : [{ value: each.id, label: nameOf(each) }],
  );
  const read = () => fetchMembers(group.id);
  // Starts all three fetches at once and waits for none. The button's busy state follows the
  // members query alone.
  const refreshGroup = () => {
    for (const { queryKey } of [listed, permissionsQuery(group.id), badgesQuery(group.id)]) {
      void client.refetchQueries({ queryKey });
    }
  };
  // Edits only this group's cached list. After a move, the target group's list isn't touched by
  // this.
  const hide = (id: Id) =>
    changeCached(client, listed, (members: GroupMember[]) =>
      members.filter((member) => !isSameId(member.id, id)),
    );
  // Asks first, and a declined question ends it with nothing sent.
  const remove = async ({ id, username }: GroupMember) => {
    const question = `Remove ${authorName(username)} from ${nameOf(group)}?`;
    if (!(await confirmAdmin("Remove member", question))) return;
    run({
      send: () => api.removeMember(group.id, id),
      // Here absence is the proof: the removal counts as done once a fresh list no longer has this
      // id.
      recover: () => lookForGone(read, id),
      done: `Removed ${authorName(username)}.`,
      failed: "Could not remove this member.",
      onSuccess: () => hide(id),
    });
  };
  return (
    <Card
      eyebrow={nameOf(group)}
      title={query.data ? `Members (${query.data.length})` : "Members"}
      description="Add, remove, or move people between groups."
      right={<RefreshButton query={{ isFetching: query.isFetching, refetch: refreshGroup }} />}
    >
      {feedback}
      <QueryView query={query} errorText="Could not load group details.">
        {(members) => (
          <>
            <AdminUserPicker
              label="Add member"
              excludeIds={members.map(({ id }) => id)}
              disabled={writes.busy}
              onSelect={({ id, username }) =>
                run({
                  send: () => api.addMember(group.id, id),
                  // The opposite of the check for a removal: the person has to be present in the
                  // fresh list.
                  recover: () => lookForMember(group.id, id),
                  done: `Added ${authorName(username)} to ${nameOf(group)}.`,
                  failed: "Could not add this member.",
                })
              }
            />
            {!members.length && <AdminEmpty>No members in this group.</AdminEmpty>}
            <Column>
              <InTurn>
                {members.map((member) => (
                  <GroupMemberRow
                    key={member.id}
                    member={member}
                    groups={others}
                    busy={writes.busy}
                    onMove={(target) =>
                      run({
                        // One request covers both halves, leaving this group and joining the
                        // target, so its recovery has to confirm both. The target's list is
                        // fetched only if the member is gone from this one.
                        send: () => api.moveMember(group.id, member.id, target),
                        // A colleague may only have removed them.
                        recover: () => async () =>
                          (await lookForGone(read, member.id)()) &&
                          lookForMember(target, member.id)(),
                        done: `Moved ${authorName(member.username)}.`,
                        failed: "Could not move this member.",
                        onSuccess: () => hide(member.id),
                      })
                    }
                    onRemove={() => void remove(member)}
                  />
                ))}
              </InTurn>
            </Column>
          </>
        )}
      </QueryView>
    </Card>
  );
}
