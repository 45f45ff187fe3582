/*
 * Searches for users by name and hands the one that is pressed to the parent. The typed text is
 * held here and passed to PlayerFinder, which gets a function that draws a user as a row to press.
 * The choice isn't kept here, so showing it is up to the parent.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import { FieldFrame } from "@/ui/FieldFrame";
import { authorName } from "../people/authorName";
import { FoundPlayer } from "../people/FoundPlayer";
import { PlayerFinder } from "../people/PlayerFinder";
import type { Person } from "../people/userSearch";

type AdminUserPickerProps = {
  label?: string;
  placeholder?: string;
  onSelect: (user: Person & { id: Id }) => void;
  /** Who can't be chosen. */
  excludeIds?: readonly Id[];
  /**
   * Bars the press on a user, not the typing: the search itself isn't told of it.
   */
  disabled?: boolean;
};

/** Finds one user for an administrator. */
export function AdminUserPicker(props: AdminUserPickerProps) {
  const { label = "Find a user", placeholder = "Search by username…", disabled } = props;
  const [text, setText] = useState("");
  return (
    <FieldFrame label={label}>
      <PlayerFinder
        most={8}
        text={text}
        onChangeText={setText}
        placeholder={placeholder}
        accessibilityLabel={label}
        taken={props.excludeIds}
        nobody={(term) => `Nobody ${props.excludeIds?.length ? "else " : ""}found for “${term}”.`}
      >
        {(user) => (
          <FoundPlayer
            key={user.id}
            player={user}
            action="+"
            label={`Choose ${authorName(user.username)}`}
            fallback="letter"
            disabled={disabled}
            onPress={() => {
              // Empties the search, so that the next user can be looked for from the start.
              setText("");
              props.onSelect(user);
            }}
          />
        )}
      </PlayerFinder>
    </FieldFrame>
  );
}
