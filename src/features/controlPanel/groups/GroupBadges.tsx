/*
 * Manages a group's badges: one form creates or edits a badge, and the list below it offers edits,
 * group-wide assignment and deletion. The form and the list share one record editor, so opening a
 * row turns the create form into an edit form for that badge. Every write goes through the same
 * "badges" slot of writes, whose feedback appears between the form and the list. Individual
 * assignment is left to BadgeAssignment, which is keyed by group so its choices reset when the
 * group changes.
 */
import { appendPickedImage, appendTexts } from "@/api/forms";
import { lookForChanged } from "@/api/lostAnswers";
import type { AdminGroupBadge, UserGroup } from "@/api/records/adminGroups";
import { adminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { EditorButtons } from "@/kit/admin/EditorButtons";
import { EditorHeading } from "@/kit/admin/EditorHeading";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import { ImageChoice } from "@/kit/photos/ImageChoice";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { BadgeAssignment } from "./BadgeAssignment";
import { GroupBadgeRow } from "./GroupBadgeRow";
import { type NamedValues, namedEditor, namingIn } from "./naming";
import { badgesQuery, fetchBadges, nameOf } from "./queries";
import type { GroupWrites } from "./useGroupWrites";

const api = adminApi.groups;
const badgeEditor = namedEditor("Badge");

/**
 * Builds the multipart body shared by create and update, since an image can't travel as plain JSON
 * fields.
 */
function badgeForm(values: NamedValues) {
  const form = new FormData();
  appendTexts(form, namingIn(values), ["name", "description"]);
  // With no new image picked the field is left out entirely, which check allows only when editing.
  if (values.image) appendPickedImage(form, "image", values.image, "badge.jpg");
  return form;
}

export function GroupBadges({ group, writes }: { group: UserGroup; writes: GroupWrites }) {
  const listed = badgesQuery(group.id);
  const query = usePageQuery(listed);
  // Fetches straight from the API, giving the recovery checks a fresh list to compare with.
  const read = () => fetchBadges(group.id);
  // The editor gets the rest of the slot, while run and feedback stay here for deletes and
  // assignments.
  const { run, feedback, ...form } = writes.in("badges");
  const editor = useRecordEditor({
    ...badgeEditor,
    writes: form,
    of: group.id,
    records: { list: query.data, query: listed, read, fieldsOf: namingIn },
    // The shared naming check comes first, and the image rule is reached only once that has no
    // complaint. A new badge without an image is stopped here; an existing one may be saved
    // without picking another.
    check: (values, badge) =>
      badgeEditor.check(values) || (!badge && !values.image && "Choose an image for a new badge."),
    // The badge is undefined when creating, and that alone decides between the two requests.
    save: (values, badge?: AdminGroupBadge) =>
      badge
        ? api.updateBadge(group.id, badge.id, badgeForm(values))
        : api.createBadge(group.id, badgeForm(values)),
  });
  const title = editor.item ? "Edit group badge" : "Create group badge";

  // Nothing is sent until the question is answered with yes. The editor supplies the request and
  // its follow-up, and only the wording is added here.
  const remove = async (badge: AdminGroupBadge) => {
    const question = `Delete “${nameOf(badge)}” and remove its group assignments?`;
    if (!(await confirmAdmin("Delete badge", question))) return;
    run({
      ...editor.remove(badge, (each) => api.deleteBadge(group.id, each)),
      done: "Badge deleted.",
      failed: "Could not delete this badge.",
    });
  };
  const assign = (badge: AdminGroupBadge, isAssigned: boolean) => {
    const { id } = badge;
    run({
      send: () => api.assignBadgeToAll(group.id, id, isAssigned),
      // The double negation counts a missing flag as not assigned. After a removal, an undefined
      // flag becomes false, equals isAssigned, and the change is taken as made.
      recover: () => lookForChanged(read, id, (badge) => !!badge.group_assigned === isAssigned),
      done: isAssigned
        ? `Assigned “${nameOf(badge)}” to the whole group.`
        : `Removed “${nameOf(badge)}” from the whole group.`,
      failed: "Could not update the badge assignment.",
      // Changes the one flag on the listed badge, so its button and reach text flip along with it.
      onSuccess: () => editor.changeOne(id, { group_assigned: isAssigned }),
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
