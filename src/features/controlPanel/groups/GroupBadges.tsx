import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { appendPickedImage, appendTexts } from "@/api/forms";
import { knownBefore, lookForGone, lookForNew } from "@/api/lostAnswers";
import type { AdminGroupBadge, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminImagePicker } from "@/kit/admin/AdminImagePicker";
import type { PickedImage } from "@/platform/images";
import { Card } from "@/ui/Card";
import { confirmAsync } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { BadgeAssignment } from "./BadgeAssignment";
import { GroupBadgeRow } from "./GroupBadgeRow";
import { NamingFields } from "./NamingFields";
import { badgesQuery, fetchBadges } from "./queries";
import type { GroupWrites } from "./useGroupWrites";
import { useNaming } from "./useNaming";

export function GroupBadges({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const client = useQueryClient();
  const listed = badgesQuery(group.id);
  const query = usePageQuery(listed);
  const naming = useNaming(`badge ${group.id}`, query.data);
  const { edited, body } = naming;
  const [picked, setPicked] = useState<{ badge?: Id; image: PickedImage | null }>();
  const editedId = edited?.id;
  const image = picked && picked.badge === editedId ? picked.image : null;
  const { run, refuse, feedback } = writes.in("badges");

  const save = () => {
    if (!body.name) return refuse("Badge name is required.");
    if (!edited && !image) return refuse("Choose an image for a new badge.");
    const form = new FormData();
    appendTexts(form, body, ["name", "description"]);
    if (image) appendPickedImage(form, "image", image, "badge.jpg");
    run<unknown>({
      send: () =>
        edited
          ? adminApi.groups.updateBadge(group.id, edited.id, form)
          : adminApi.groups.createBadge(group.id, form),
      what: { group: group.id, badge: edited?.id, body, image: image?.uri },
      recover: edited
        ? undefined
        : () =>
            lookForNew(
              knownBefore(client.getQueryState<AdminGroupBadge[]>(listed.queryKey)),
              () => fetchBadges(group.id),
              ({ name }) => name === body.name,
            ),
      done: edited ? "Badge updated." : "Badge created.",
      failed: "Could not save this badge.",
      onSuccess() {
        naming.onSaved();
        setPicked((now) => (now === picked ? undefined : now));
      },
    });
  };
  const remove = async ({ id, name }: AdminGroupBadge) => {
    const question = `Delete “${name}” and remove its group assignments?`;
    const options = { confirmLabel: "Delete", destructive: true };
    if (!(await confirmAsync("Delete badge", question, options))) return;
    run({
      send: () => adminApi.groups.deleteBadge(group.id, id),
      recover: () => lookForGone(() => fetchBadges(group.id), id),
      done: "Badge deleted.",
      failed: "Could not delete this badge.",
      onSuccess: () =>
        changeCached(client, listed, (badges: AdminGroupBadge[]) =>
          badges.filter((badge) => !isSameId(badge.id, id)),
        ),
    });
  };
  const assign = ({ id, name }: AdminGroupBadge, isAssigned: boolean) =>
    run({
      send: () => adminApi.groups.assignBadgeToAll(group.id, id, isAssigned),
      done: isAssigned
        ? `Assigned “${name}” to the whole group.`
        : `Removed “${name}” from the whole group.`,
      failed: "Could not update the badge assignment.",
      onSuccess: () =>
        changeCached(client, listed, (badges: AdminGroupBadge[]) =>
          badges.map((badge) =>
            isSameId(badge.id, id) ? { ...badge, group_assigned: isAssigned } : badge,
          ),
        ),
    });

  return (
    <Card
      eyebrow={group.name ?? ""}
      title={edited ? "Edit group badge" : "Create group badge"}
      description="Create badges, assign them to the whole group, or add individual exceptions."
    >
      <NamingFields
        naming={naming}
        label="Badge name"
        lengths={[64, 200]}
        saveLabel={edited ? "Save badge" : "Create badge"}
        busy={writes.busy}
        onSave={save}
      >
        <AdminImagePicker
          label="Choose badge image"
          image={image}
          required={!edited}
          onChange={(next) => setPicked({ badge: editedId, image: next })}
        />
      </NamingFields>
      {feedback}
      <QueryView
        query={query}
        errorText="Could not load group details."
        empty={<AdminEmpty>No badges for this group.</AdminEmpty>}
      >
        {(badges) => (
          <>
            {badges.map((badge) => (
              <GroupBadgeRow
                key={badge.id}
                badge={badge}
                busy={writes.busy}
                onEdit={() =>
                  // The picture of a new badge waits like its text.
                  naming.begin(badge, () => setPicked((now) => (now?.badge ? undefined : now)))
                }
                onAssign={(isAssigned) => assign(badge, isAssigned)}
                onDelete={() => void remove(badge)}
              />
            ))}
            <BadgeAssignment key={group.id} group={group} badges={badges} writes={writes} />
          </>
        )}
      </QueryView>
    </Card>
  );
}
