import type { Id } from "@/api/address";
import { isSystemUsername } from "./systemAccount";
import type { Person } from "./userSearch";

/** The players that somebody can choose from: each once, nobody who is `taken`, and not the app's own account. */
export function othersAmong<P extends Person>(
  people: readonly P[],
  taken: readonly (Id | null | undefined)[],
) {
  const seen = new Set(taken.map(String));
  return people.filter((person): person is P & { id: Id } => {
    const id = String(person.id || "");
    if (!id || seen.has(id) || isSystemUsername(person.username)) return false;
    seen.add(id);
    return true;
  });
}
