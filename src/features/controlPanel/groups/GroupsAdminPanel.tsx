import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { usePageQuery } from "@/ui/usePageQuery";
import { GroupBadges } from "./GroupBadges";
import { GroupEditor } from "./GroupEditor";
import { GroupList } from "./GroupList";
import { GroupMembers } from "./GroupMembers";
import { GroupNotice } from "./GroupNotice";
import { GroupPermissions } from "./GroupPermissions";
import { GroupPopup } from "./GroupPopup";
import { groupsQuery } from "./queries";
import { useGroupWrites } from "./useGroupWrites";
import { useNaming } from "./useNaming";

export function GroupsAdminPanel() {
  const query = usePageQuery(groupsQuery);
  const { data: groups = [] } = query;
  const naming = useNaming("group", groups);
  const [chosen, setChosen] = useState<Id>();
  const group = groups.find(({ id }) => isSameId(id, chosen)) ?? groups[0];
  // Or a group that comes to stand before it would take its place unseen.
  if (group && !isSameId(group.id, chosen)) setChosen(group.id);
  const writes = useGroupWrites(group?.id);
  return (
    <>
      <GroupEditor naming={naming} writes={writes} onSaved={setChosen} />
      <GroupList
        query={query}
        chosen={group}
        writes={writes}
        onChoose={(next) => {
          if (!writes.busy) writes.dismiss();
          setChosen(next);
        }}
        onEdit={naming.begin}
      />
      {group && (
        <>
          <GroupPermissions group={group} writes={writes} />
          <GroupMembers key={group.id} group={group} groups={groups} writes={writes} />
          <GroupNotice group={group} writes={writes} />
          <GroupPopup group={group} writes={writes} />
          <GroupBadges group={group} writes={writes} />
        </>
      )}
    </>
  );
}
