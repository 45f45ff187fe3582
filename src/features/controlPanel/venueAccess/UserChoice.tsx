/*
 * Lets a form pick one user: the picker reports a choice through onChange, and the parent passes
 * it back as value, which is shown with a Clear button.
 */
import type { Id } from "@/api/address";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { VenueRow } from "./VenueRow";

export type PickedUser = { id: Id; username?: string | null; avatar?: string | null };

type UserChoiceProps = {
  value: PickedUser | null;
  onChange: (user: PickedUser | null) => void;
  excludeIds?: readonly Id[];
  disabled: boolean;
};

/** Whom a form is about. */
export const UserChoice = ({ value, onChange, excludeIds, disabled }: UserChoiceProps) => (
  <>
    <AdminUserPicker
      excludeIds={excludeIds}
      disabled={disabled}
      onSelect={({ id, username, avatar }) => onChange({ id, username, avatar })}
    />
    {value && (
      <VenueRow
        person={value}
        title={`@${value.username}`}
        action={{
          label: "Clear",
          of: `@${value.username}`,
          disabled,
          // Null stands for nobody chosen and takes the row away once the parent passes it back.
          onPress: () => onChange(null),
        }}
      />
    )}
  </>
);
