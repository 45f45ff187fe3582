import type { ReactNode } from "react";
import type { Id } from "@/api/address";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { ItemRow, type ItemRowProps } from "@/ui/ItemRow";
import { authorName } from "./authorName";
import { PlayerAvatar } from "./PlayerAvatar";
import { isSystemUsername } from "./systemAccount";

type Person = { id?: Id; username?: string | null; avatar?: string | null };

type PersonRowProps = Omit<ItemRowProps, "onPress" | "role"> & {
  /** With an `id` the profile opens by it, else by name. */
  person: Person;
  /** In place of "@mina". */
  name?: ReactNode;
  size?: number;
  /** Replaces a missing picture: the little walker, or a disc with or without the first letter. */
  fallback?: "walker" | "letter" | "disc";
  /** In place of opening the profile; null for a row that does nothing. */
  onPress?: (() => void) | null;
  /** Called before the profile opens, for a sheet that has to close. */
  onLeave?: () => void;
};

/** The app's own account has no profile, nor have people without a name. */
function profileOf({ id, username }: Person) {
  if (isSystemUsername(username)) return undefined;
  if (id !== undefined) return links.profile({ id });
  return username ? links.profile({ name: username }) : undefined;
}

/** A player in a list, with whatever the list says about them. */
export function PersonRow(props: PersonRowProps) {
  const { person, name, size = 36, fallback = "walker", onPress, onLeave, ...row } = props;
  const { username, avatar } = person;
  const profile = onPress === undefined ? profileOf(person) : undefined;
  const openProfile = () => {
    onLeave?.();
    openPath(profile);
  };
  return (
    <ItemRow
      {...row}
      role={profile ? "link" : "button"}
      onPress={profile ? openProfile : (onPress ?? undefined)}
      picture={
        <PlayerAvatar
          username={username}
          image={avatar}
          size={size}
          letterOf={{ walker: undefined, letter: username || "?", disc: "" }[fallback]}
        />
      }
      title={name ?? authorName(username)}
      titleKind={size >= 44 ? "heading" : "label"}
    />
  );
}
