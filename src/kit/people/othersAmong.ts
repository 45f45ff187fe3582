import type { Id } from "@/api/address";
import type { Person } from "./userSearch";

/** The players that somebody can choose from: each once, and nobody who is `taken`. */
export function othersAmong<P extends Person>(
  people: readonly P[],
  taken: readonly (Id | null | undefined)[],
) {
  const seen = new Set(taken.map(String));
  return people.filter((person): person is P & { id: Id } => {
    const id = String(person.id || "");
    if (!id || seen.has(id)) return false;
    seen.add(id);
    return true;
  });
}
