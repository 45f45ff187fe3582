import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { appendPickedImage, appendTexts } from "@/api/forms";
import { lookForChanged } from "@/api/lostAnswers";
import type { AdminGroupBadge, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { takeOff } from "@/kit/admin/asShown";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { ImageChoice } from "@/kit/photos/ImageChoice";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { BadgeAssignment } from "./BadgeAssignment";
import { GroupBadgeRow } from "./GroupBadgeRow";
import { badgesQuery, fetchBadges, nameOf } from "./queries";
import type { GroupWrites } from "./useGroupWrites";
import { type NamedValues, namingIn, useNamedEditor } from "./useNamedEditor";

const api = adminApi.groups;

function badgeForm(values: NamedValues) {
  const form = new FormData();
  appendTexts(form, namingIn(values), ["name", "description"]);
  if (values.image) appendPickedImage(form, "image", values.image, "badge.jpg");
  return form;
}

export function GroupBadges({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const client = useQueryClient();
  const listed = badgesQuery(group.id);
  const query = usePageQuery(listed);
  const read = () => fetchBadges(group.id);
  const { run, feedback, ...form } = writes.in("badges");
  const editor = useNamedEditor<AdminGroupBadge, unknown>({
    noun: "Badge",
    writes: form,
    of: group.id,
    list: query.data,
    queryKey: listed.queryKey,
    read,
    check: ({ image }, badge) => !badge && !image && "Choose an image for a new badge.",
    save: (values, badge) =>
      badge
        ? api.updateBadge(group.id, badge.id, badgeForm(values))
        : api.createBadge(group.id, badgeForm(values)),
  });
  const title = editor.item ? "Edit group badge" : "Create group badge";

  const remove = async (badge: AdminGroupBadge) => {
    const { id } = badge;
    const question = `Delete “${nameOf(badge)}” and remove its group assignments?`;
    if (!(await confirmAdmin("Delete badge", question))) return;
    run({
      ...takeOff(badge, {
        read,
        tell: ({ name, description }) => [name, description],
        send: (each) => api.deleteBadge(group.id, each),
      }),
      done: "Badge deleted.",
      failed: "Could not delete this badge.",
      onSuccess: () =>
        changeCached(client, listed, (badges: AdminGroupBadge[]) =>
          badges.filter((badge) => !isSameId(badge.id, id)),
        ),
    });
  };
  const assign = (badge: AdminGroupBadge, isAssigned: boolean) => {
    const { id } = badge;
    run({
      send: () => api.assignBadgeToAll(group.id, id, isAssigned),
      recover: () => lookForChanged(read, id, (badge) => !!badge.group_assigned === isAssigned),
      done: isAssigned
        ? `Assigned “${nameOf(badge)}” to the whole group.`
        : `Removed “${nameOf(badge)}” from the whole group.`,
      failed: "Could not update the badge assignment.",
      onSuccess: () =>
        changeCached(client, listed, (badges: AdminGroupBadge[]) =>
          badges.map((badge) =>
            isSameId(badge.id, id) ? { ...badge, group_assigned: isAssigned } : badge,
          ),
        ),
    });
  };

  return (
    <Card>
      <EditorHeading editor={editor} spoken={title}>
        <SectionHeading
          eyebrow={nameOf(group)}
          title={title}
          description="Create badges, assign them to the whole group, or add individual exceptions."
        />
      </EditorHeading>
      <Field label="Badge name" maxLength={64} {...editor.bind("name")} />
      <Field label="Description" maxLength={200} {...editor.bind("description")} />
      <ImageChoice label="Choose badge image" required={!editor.item} {...editor.choose("image")} />
      <EditorButtons noun="badge" verb="Create" editor={editor} />
      {feedback}
      <QueryView
        query={query}
        errorText="Could not load group details."
        empty={<AdminEmpty>No badges for this group.</AdminEmpty>}
      >
        {(badges) => (
          <>
            <Column>
              {badges.map((badge) => (
                <QuietBoundary key={badge.id}>
                  <GroupBadgeRow
                    badge={badge}
                    busy={writes.busy}
                    onEdit={() => editor.open(badge)}
                    onAssign={(isAssigned) => assign(badge, isAssigned)}
                    onDelete={() => void remove(badge)}
                  />
                </QuietBoundary>
              ))}
            </Column>
            <BadgeAssignment key={group.id} group={group} badges={badges} writes={writes} />
          </>
        )}
      </QueryView>
    </Card>
  );
}
