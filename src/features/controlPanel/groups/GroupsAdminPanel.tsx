import { useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { InTurn } from "@/ui/InTurn";
import { usePageQuery } from "@/ui/usePageQuery";
import { GroupBadges } from "./GroupBadges";
import { GroupEditor } from "./GroupEditor";
import { GroupList } from "./GroupList";
import { GroupMembers } from "./GroupMembers";
import { GroupNotice } from "./GroupNotice";
import { GroupPermissions } from "./GroupPermissions";
import { GroupPopup } from "./GroupPopup";
import { fetchGroups, groupsQuery } from "./queries";
import { useGroupWrites } from "./useGroupWrites";
import { namingIn, useNamedEditor } from "./useNamedEditor";

const api = adminApi.groups;

/** Kept beside what is typed for its members: it must not go to those of another one. */
const chosenGroup = createDrafts<Id>("admin-groups-chosen", "");

export function GroupsAdminPanel() {
  const client = useQueryClient();
  const { user } = useAuth();
  const query = usePageQuery(groupsQuery);
  const { data: groups = [] } = query;
  const [chosen, choose] = useDraft(chosenGroup, user?.id);
  const group = groups.find(({ id }) => isSameId(id, chosen)) ?? groups[0];
  const groupId = group?.id;
  useEffect(() => {
    // Or a group that comes to stand before it would take its place unseen.
    if (groupId !== undefined) choose(groupId);
  }, [groupId, choose]);
  const writes = useGroupWrites(groupId);
  const editor = useNamedEditor<UserGroup, { id?: Id } | null>({
    noun: "Group",
    writes: writes.in("editor"),
    items: groups,
    queryKey: groupsQuery.queryKey,
    read: fetchGroups,
    save: (values, edited) =>
      edited ? api.update(edited.id, namingIn(values)) : api.create(namingIn(values)),
    onSaved(answer, values) {
      const id = answer?.id;
      if (id === undefined) return;
      changeCached(client, groupsQuery, (listed: UserGroup[]) => {
        const known = listed.some((each) => isSameId(each.id, id)) ? listed : [...listed, { id }];
        return known.map((each) =>
          isSameId(each.id, id) ? { ...each, ...namingIn(values) } : each,
        );
      });
      // Whoever has chosen another one meanwhile may be writing to its members.
      choose((now) => (now === chosen ? id : now));
    },
  });
  return (
    <>
      <GroupEditor editor={editor} writes={writes} />
      <GroupList
        query={query}
        chosen={group}
        writes={writes}
        onChoose={(next) => {
          writes.dismiss();
          choose(next);
        }}
        onEdit={editor.open}
      />
      {group && (
        <InTurn first={1}>
          <GroupPermissions group={group} writes={writes} />
          <GroupMembers key={group.id} group={group} groups={groups} writes={writes} />
          <GroupNotice group={group} writes={writes} />
          <GroupPopup group={group} writes={writes} />
          <GroupBadges group={group} writes={writes} />
        </InTurn>
      )}
    </>
  );
}
