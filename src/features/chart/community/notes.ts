import { type Id, isSameId } from "@/api/address";
import type { User } from "@/api/records/account";
import type { ChartNote } from "@/api/records/songs";
import { isAdmin } from "@/shell/access";

const unsaved = "new ";

/** A note as its author has just posted it. Its own id comes with the next refetch. */
export const postedNote = (author: User, body: string): ChartNote => ({
  id: unsaved + Date.now(),
  user_id: author.id,
  username: author.username,
  avatar: author.avatar,
  body,
});

/** Called again for the same response, it adds nothing. */
export const withNote = (notes: readonly ChartNote[], note: ChartNote) => [
  ...withoutNote(notes, note.id),
  note,
];

export const withoutNote = (notes: readonly ChartNote[], id: Id) =>
  notes.filter((note) => !isSameId(note.id, id));

/** Authors delete their own notes and administrators all of them, once the service's id is known. */
export const canDelete = ({ id, user_id }: ChartNote, viewer: User | null) =>
  !!viewer && !String(id).startsWith(unsaved) && (isAdmin(viewer) || isSameId(user_id, viewer.id));
