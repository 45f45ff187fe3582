import type { Id } from "@/api/address";
import type { Person } from "./userSearch";

/** The players that somebody can choose from: each once, and never themselves. */
export function othersAmong<P extends Person>(people: readonly P[], viewerId: string | undefined) {
  const seen = new Set([viewerId]);
  return people.filter((person): person is P & { id: Id } => {
    const id = String(person.id || "");
    if (!id || seen.has(id)) return false;
    seen.add(id);
    return true;
  });
}
