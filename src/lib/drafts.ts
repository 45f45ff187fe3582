import { createStore, useStore } from "./store";

/**
 * What people have begun and not sent, by its author and by what it is about. It outlives the sheet and the page on
 * which it was written, and a change of language, which builds all screens anew.
 */
export const createDrafts = <T>(empty: T) => ({
  empty,
  kept: createStore<ReadonlyMap<string, T>>(new Map()),
});

type Drafts<T> = ReturnType<typeof createDrafts<T>>;

const keyOf = (author: unknown, item: unknown = "") => `${author} ${item}`;

/** What stands there at this moment. */
export const draftOf = <T>({ kept, empty }: Drafts<T>, author: unknown, item?: unknown) =>
  kept.get().get(keyOf(author, item)) ?? empty;

/** For code that doesn't show the draft. */
export function changeDraft<T>(
  drafts: Drafts<T>,
  by: readonly [author: unknown, item?: unknown],
  change: (now: T) => T,
) {
  const key = keyOf(...by);
  drafts.kept.set((all) => new Map(all).set(key, change(all.get(key) ?? drafts.empty)));
}

export function useDraft<T>(drafts: Drafts<T>, author: unknown, item?: unknown) {
  const { kept, empty } = drafts;
  const key = keyOf(author, item);
  const draft = useStore(kept, (all) => all.get(key) ?? empty);
  const setDraft = (change: (now: T) => T) => changeDraft(drafts, [author, item], change);
  return [draft, setDraft] as const;
}

/** What has been added to a text since it was sent; all of it where its beginning was changed. */
export const withoutSent = (text: string, sent: string) =>
  text.startsWith(sent) ? text.slice(sent.length).trimStart() : text;
