import { type Id, isSameId } from "@/api/address";
import { changeDraft, createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { confirmAction } from "@/ui/dialogs";
import { useTyped } from "./useTyped";

type Named = { id: Id; name?: string | null; description?: string | null };

const chosen = createDrafts("admin-groups-edited", "");
const texts = createDrafts("admin-groups-texts", { name: "", description: "" });
const storedIn = ({ name, description }: Named) => ({
  name: name ?? "",
  description: description ?? "",
});

/**
 * The name and description of a group or badge: of the one that is being edited, if it is still listed, else of a new
 * one. What is typed for a new one waits meanwhile.
 */
export function useNaming<Item extends Named>(list: string, items: readonly Item[] = []) {
  const kind = list.split(" ")[0];
  const { user } = useAuth();
  const [id, setId] = useDraft(chosen, user?.id, list);
  const edited = items.find((item) => isSameId(item.id, id));
  const { values, bind, forget, forgetSent } = useTyped(texts, `${kind} ${edited?.id ?? "new"}`);
  return {
    edited,
    body: { name: values.name.trim(), description: values.description.trim() },
    bind,
    /** Asks first if that would lose what was typed for the one that is being edited. */
    begin(next: Named, onBegin?: () => void) {
      const go = () => {
        changeDraft(texts, [user?.id, `${kind} ${next.id}`], () => storedIn(next));
        setId(String(next.id));
        onBegin?.();
      };
      const stored = edited && storedIn(edited);
      const isKept =
        !stored || (stored.name === values.name && stored.description === values.description);
      if (isKept) return go();
      confirmAction("Discard changes?", "They have not been saved.", go, {
        confirmLabel: "Discard",
        destructive: true,
      });
    },
    cancel() {
      forget();
      setId("");
    },
    onSaved() {
      if (forgetSent()) setId((now) => (now === id ? "" : now));
    },
  };
}

export type Naming<Item extends Named> = ReturnType<typeof useNaming<Item>>;
