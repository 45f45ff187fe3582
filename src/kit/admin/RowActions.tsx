/*
 * Gives a record its edit and delete buttons and leaves the work to the parent. Only Delete is
 * barred while busy, and the spoken labels carry the name, as the visible ones are alike in each
 * row.
 */
import { Button } from "@/ui/Button";

type RowActionsProps = { name: string; busy: boolean; onEdit: () => void; onDelete: () => void };

/** What can be done with every record of a panel's list. */
export const RowActions = ({ name, busy, onEdit, onDelete }: RowActionsProps) => (
  <>
    <Button
      small
      variant="quiet"
      icon="pencil"
      label="Edit"
      accessibilityLabel={`Edit ${name}`}
      onPress={onEdit}
    />
    <Button
      small
      variant="danger"
      icon="trash"
      label="Delete"
      accessibilityLabel={`Delete ${name}`}
      disabled={busy}
      onPress={onDelete}
    />
  </>
);
