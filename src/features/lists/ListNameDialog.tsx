import type { SongList } from "@/api/records/lists";
import { copyName, NameDialog } from "@/kit/lists/NameDialog";
import { useCloneList, useRenameList } from "./queries";

type ListNameDialogProps = {
  list: SongList;
  purpose: "rename" | "clone";
  placeholder: string;
  onClose: () => void;
  /** In place of `onClose` once there is a copy. */
  onCloned?: (copy: SongList) => void;
};

/** Asks for the new name of a list, or for that of its copy. */
export function ListNameDialog({ list, purpose, onCloned, ...dialog }: ListNameDialogProps) {
  const rename = useRenameList(list);
  const clone = useCloneList(list);
  return purpose === "rename" ? (
    <NameDialog
      {...dialog}
      title="Rename list"
      confirmLabel="Save"
      name={list.name}
      naming={rename}
    />
  ) : (
    <NameDialog
      {...dialog}
      title="Clone list"
      confirmLabel="Clone"
      name={copyName(list.name)}
      naming={clone}
      onDone={onCloned}
    />
  );
}
