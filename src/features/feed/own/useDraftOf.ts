import { useSyncExternalStore } from "react";
import type { Id } from "@/api/address";
import { emptyDraft, type PostDraft } from "./draft";

const drafts = new Map<Id, PostDraft>();
const listeners = new Set<() => void>();

function watch(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const draftOf = (author: Id) => drafts.get(author) ?? emptyDraft;

/** A player's unsent post. It outlives the screen, which a step back in the browser or another language builds anew. */
export function useDraftOf(author: Id) {
  const draft = useSyncExternalStore(watch, () => draftOf(author));
  const setDraft = (change: (now: PostDraft) => PostDraft) => {
    drafts.set(author, change(draftOf(author)));
    for (const listener of listeners) listener();
  };
  return [draft, setDraft] as const;
}
