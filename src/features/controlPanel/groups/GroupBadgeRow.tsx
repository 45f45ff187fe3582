/*
 * Shows one group badge with its image, its reach and buttons to edit, assign or delete it. It
 * sends no requests itself; each press goes to the parent's callback. While busy is set the assign
 * and delete buttons are disabled, but Edit stays open.
 */
import type { AdminGroupBadge } from "@/api/records/adminGroups";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { Thumbnail } from "@/kit/admin/Thumbnail";
import { Button } from "@/ui/Button";
import { holdersOf, nameOf } from "./queries";

type GroupBadgeRowProps = {
  badge: AdminGroupBadge;
  busy: boolean;
  onEdit: () => void;
  /**
   * Receives the state wanted, not the present one: a badge already assigned to the group passes
   * false.
   */
  onAssign: (toGroup: boolean) => void;
  onDelete: () => void;
};

export function GroupBadgeRow({ badge, busy, onEdit, onAssign, onDelete }: GroupBadgeRowProps) {
  const name = nameOf(badge);
  const { description, image, group_assigned } = badge;
  // Covers only the group-wide assignment. Individual holders are counted separately, so a badge
  // can read as not assigned to the whole group and still have 3 individual.
  const reach = group_assigned ? "Assigned to whole group" : "Not assigned to whole group";
  return (
    <AdminDataRow
      leading={<Thumbnail image={image} width={48} height={48} missing="No image" />}
      title={name}
      detail={description}
      meta={`${reach} • ${holdersOf(badge).length} individual`}
      stackActions
      actions={
        <>
          <Button
            small
            variant="quiet"
            icon="pencil"
            label="Edit"
            accessibilityLabel={`Edit the badge ${name}`}
            onPress={onEdit}
          />
          <Button
            small
            variant="secondary"
            label={group_assigned ? "Remove from group" : "Assign to group"}
            disabled={busy}
            onPress={() => onAssign(!group_assigned)}
          />
          <Button
            small
            variant="danger"
            icon="trash"
            label="Delete"
            accessibilityLabel={`Delete the badge ${name}`}
            disabled={busy}
            onPress={onDelete}
          />
        </>
      }
    />
  );
}
