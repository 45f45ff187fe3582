/*
 * Three dialogs around NameDialog that create, rename or clone a list. Each takes write and
 * isPending from its own hook: isPending marks the dialog as busy, and a submitted name goes to
 * write together with onClose. They differ in their texts and in the name the field starts with.
 */
import type { SongList } from "@/api/records/lists";
import { copyName, NameDialog } from "@/kit/lists/NameDialog";
import { useCloneList, useCreateList, useRenameList } from "../queries";

const examples = "e.g. SSS+ Push, Doubles Grind";

type CreateProps = { onClose: () => void };
type ChangeProps = CreateProps & { list: SongList };

export function CreateListDialog({ onClose }: CreateProps) {
  const { write, isPending } = useCreateList();
  return (
    <NameDialog
      title="New list"
      placeholder={examples}
      confirmLabel="Create"
      busy={isPending}
      onSubmit={(name) => write(name, onClose)}
      onClose={onClose}
    />
  );
}

/**
 * The field starts with the list's present name, so a small correction needs no retyping.
 */
export function RenameListDialog({ list, onClose }: ChangeProps) {
  const { write, isPending } = useRenameList(list);
  return (
    <NameDialog
      title="Rename list"
      placeholder={examples}
      confirmLabel="Save"
      name={list.name}
      busy={isPending}
      onSubmit={(name) => write(name, onClose)}
      onClose={onClose}
    />
  );
}

/**
 * The field starts with a name that copyName derives from the original, so the clone can be
 * confirmed without typing.
 */
export function CloneListDialog({ list, onClose }: ChangeProps) {
  const { write, isPending } = useCloneList(list);
  return (
    <NameDialog
      title="Clone list"
      placeholder="New list name"
      confirmLabel="Clone"
      name={copyName(list.name)}
      busy={isPending}
      onSubmit={(name) => write(name, onClose)}
      onClose={onClose}
    />
  );
}
