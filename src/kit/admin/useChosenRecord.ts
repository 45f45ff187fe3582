import { useEffect } from "react";
import { type Id, isSameId } from "@/api/address";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";

/** Kept beside what is typed for it. */
const chosenRecords = createDrafts<Id>("admin-chosen", "");

/**
 * The record of a panel's list that its other cards are about: the first one, until a row is pressed. If a colleague
 * deletes it, there is none, or what was typed for it would go to another. `choose("")` takes the first again.
 */
export function useChosenRecord<Item extends { id: Id }>(name: string, list: readonly Item[] = []) {
  const { user } = useAuth();
  const [id, choose] = useDraft(chosenRecords, user?.id, name);
  const record = id === "" ? list[0] : list.find((each) => isSameId(each.id, id));
  const chosen = record?.id;
  useEffect(() => {
    // Or one that comes to stand before it would take its place unseen.
    if (chosen !== undefined) choose(chosen);
  }, [chosen, choose]);
  return [record, choose] as const;
}
