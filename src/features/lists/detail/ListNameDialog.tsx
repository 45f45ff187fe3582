/*
 * Runs the naming dialog for two purposes, with one write for each. Renaming starts from the
 * present name and closes when the write is through, while cloning starts from a suggested copy
 * name and goes on to the new list.
 */
import { type Href, router, useNavigation } from "expo-router";
import type { SongList } from "@/api/records/lists";
import { copyName, NameDialog } from "@/kit/lists/NameDialog";
import { links } from "@/shell/links";
import { useCloneList, useRenameList } from "../queries";

type ListNameDialogProps = {
  list: SongList;
  purpose: "rename" | "clone";
  onClose: () => void;
};

/** Asks for the new name of a list, or for that of its copy, which then opens in its place. */
export function ListNameDialog({ list, purpose, onClose }: ListNameDialogProps) {
  const navigation = useNavigation();
  const rename = useRenameList(list);
  const clone = useCloneList(list);
  const openCopy = (copy: SongList) => {
    onClose();
    // The copy replaces the list in the history, so going back doesn't lead to the original. If
    // the player has moved on to another page meanwhile, that page is left alone.
    if (copy?.id && navigation.isFocused()) router.replace(links.list(copy.id) as Href);
  };
  const shared = {
    placeholder: "List name",
    busy: rename.isPending || clone.isPending,
    onClose,
  };
  // Closing is passed to the write as its follow-up instead of being called here, so the dialog
  // and the typed name are still there while the write runs.
  return purpose === "rename" ? (
    <NameDialog
      {...shared}
      title="Rename list"
      confirmLabel="Save"
      name={list.name}
      onSubmit={(name) => rename.write(name, onClose)}
    />
  ) : (
    <NameDialog
      {...shared}
      title="Clone list"
      confirmLabel="Clone"
      name={copyName(list.name)}
      onSubmit={(name) => clone.write(name, openCopy)}
    />
  );
}
