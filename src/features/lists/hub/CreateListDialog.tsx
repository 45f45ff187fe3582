/*
 * Puts the creation of a list behind the shared name dialog: the whole creation goes in as naming,
 * and nothing here starts the write itself.
 */
import { NameDialog } from "@/kit/lists/NameDialog";
import { useCreateList } from "../queries";

/** In the empty field of a list's name. */
export const exampleNames = "e.g. SSS+ Push, Doubles Grind";

export function CreateListDialog({ onClose }: { onClose: () => void }) {
  const creation = useCreateList();
  return (
    <NameDialog
      title="New list"
      placeholder={exampleNames}
      confirmLabel="Create"
      naming={creation}
      onClose={onClose}
    />
  );
}
