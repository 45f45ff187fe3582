import { type Id, isSameId } from "@/api/address";
import { changeDraft, createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { useTyped } from "./useTyped";

type Named = { id: Id; name?: string | null; description?: string | null };

const chosen = createDrafts("admin-groups-edited", "");
const texts = createDrafts("admin-groups-texts", { name: "", description: "" });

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
    begin({ id: next, name, description }: Named) {
      const stored = { name: name ?? "", description: description ?? "" };
      changeDraft(texts, [user?.id, `${kind} ${next}`], () => stored);
      setId(String(next));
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
