/*
 * Ties the parts of the groups page together: one list query, one chosen group, one set of writes
 * and one editor for the group's name and description. The form and the list share the editor,
 * while the cards below work on the chosen group and appear only when there is one. A saved group
 * becomes the chosen one, unless another was picked in the meantime.
 */
import { type Id, isSameId } from "@/api/address";
import type { UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { useChosenRecord } from "@/kit/admin/useChosenRecord";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { InTurn } from "@/ui/InTurn";
import { usePageQuery } from "@/ui/usePageQuery";
import { GroupBadges } from "./GroupBadges";
import { GroupEditor } from "./GroupEditor";
import { GroupList } from "./GroupList";
import { GroupMembers } from "./GroupMembers";
import { GroupNotice } from "./GroupNotice";
import { GroupPermissions } from "./GroupPermissions";
import { GroupPopup } from "./GroupPopup";
import { namedEditor, namingIn } from "./naming";
import { fetchGroups, groupsQuery } from "./queries";
import { useGroupWrites } from "./useGroupWrites";

const api = adminApi.groups;

export function GroupsAdminPanel() {
  const query = usePageQuery(groupsQuery);
  const { data: groups = [] } = query;
  // Takes `query.data` and not `groups`, so it gets undefined rather than an empty list before the
  // data is there.
  const [group, choose] = useChosenRecord("groups", query.data);
  const writes = useGroupWrites(group?.id);
  const editor = useRecordEditor({
    ...namedEditor("Group"),
    writes: writes.in("editor"),
    records: {
      list: query.data,
      // A new one is chosen at once.
      addsNew: true,
      query: groupsQuery,
      read: fetchGroups,
      fieldsOf: namingIn,
    },
    // `edited` is missing for a new group, which decides between create and update. `namingIn`
    // leaves out the image, as groups are sent with a name and description only.
    save: (values, edited?: UserGroup): Promise<{ id?: Id } | null> =>
      edited ? api.update(edited.id, namingIn(values)) : api.create(namingIn(values)),
    onSaved(answer) {
      // The answer may be null. Then there is no id to choose and the choice stays as it is.
      const id = answer?.id;
      if (id === undefined) return;
      // Whoever has chosen another one meanwhile may be writing to its members.
      choose((now) => (group && !isSameId(now, group.id) ? now : id));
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
          // A banner from one of the former group's cards would otherwise move to the list once
          // another group is chosen.
          writes.dismiss();
          choose(next);
        }}
        editor={editor}
        onDeleted={(id) => choose((now) => (isSameId(now, id) ? "" : now))}
      />
      {group && (
        <InTurn first={1}>
          <GroupPermissions group={group} writes={writes} />
          <GroupMembers key={group.id} group={group} groups={groups} writes={writes} />
          <GroupNotice group={group} writes={writes} />
          <GroupPopup group={group} writes={writes} />
          <GroupBadges key={`badges ${group.id}`} group={group} writes={writes} />
        </InTurn>
      )}
    </>
  );
}
