import { isSame } from "./isSame";
import { asRecord } from "./records";
import { createStore, useStore } from "./store";

/** All drafts, by author, form and item. `shell/keptDrafts` writes them down. */
export const allDrafts = createStore<ReadonlyMap<string, unknown>>(new Map());

/**
 * What people have begun and not sent, by its author and by what it is about. It outlives the sheet and the page on
 * which it was written, a change of language, which builds all screens anew, and on the phone the app itself, which
 * Android ends when it needs the memory. So each form has a name of its own. The file may hold older drafts: they get the
 * fields that are new, but one that means something else by now, or is new inside another, needs another name. Drafts are
 * plain data without secrets.
 */
export const createDrafts = <T>(name: string, empty: T) => ({
  name,
  empty,
  /** Older drafts, with the fields that they lacked. Screens compare drafts, so each is completed once. */
  completed: new WeakMap<object, object>(),
});

type Drafts<T> = ReturnType<typeof createDrafts<T>>;

/** Whether a draft was sent, and no answer has come. */
export const sentMarks = createDrafts("unanswered", false);

/** What the keys of an author's drafts begin with. */
export const prefixOf = (author: unknown) => `${author} `;

const keyOf = ({ name }: Drafts<unknown>, author: unknown, item: unknown = "") =>
  `${prefixOf(author)}${name} ${item}`;

function read<T>(all: ReadonlyMap<string, unknown>, key: string, drafts: Drafts<T>): T {
  const { empty, completed } = drafts;
  const draft = (all.get(key) as T | undefined) ?? empty;
  const record = asRecord(draft as object);
  const fields = asRecord(empty as object);
  if (!record || !fields || Object.keys(fields).every((name) => name in record)) return draft;
  if (!completed.has(record)) completed.set(record, { ...fields, ...record });
  return completed.get(record) as T;
}

/** What stands there at this moment. */
export const draftOf = <T>(drafts: Drafts<T>, author: unknown, item?: unknown) =>
  read(allDrafts.get(), keyOf(drafts, author, item), drafts);

/** All that an author has of one kind, each with its item. */
export function draftsBy<T>(drafts: Drafts<T>, author: unknown) {
  const start = keyOf(drafts, author);
  return [...allDrafts.get()]
    .filter(([key]) => key.startsWith(start))
    .map(([key]) => [key.slice(start.length), read(allDrafts.get(), key, drafts)] as const);
}

/** For code that doesn't show the draft. */
export function changeDraft<T>(
  drafts: Drafts<T>,
  by: readonly [author: unknown, item?: unknown],
  change: (now: T) => T,
) {
  const key = keyOf(drafts, ...by);
  const now = draftOf(drafts, ...by);
  const next = change(now);
  if (next === now) return;
  allDrafts.set((all) => {
    const changed = new Map(all).set(key, next);
    if (isSame(next, drafts.empty)) changed.delete(key);
    return changed;
  });
}

export function useDraft<T>(drafts: Drafts<T>, author: unknown, item?: unknown) {
  const key = keyOf(drafts, author, item);
  const draft = useStore(allDrafts, (all) => read(all, key, drafts));
  const setDraft = (next: T | ((now: T) => T)) =>
    changeDraft(drafts, [author, item], next instanceof Function ? next : () => next);
  return [draft, setDraft] as const;
}

/** What has been added to a line since it was sent: in a chat, the next one follows at once, also without a blank. */
export function withoutLine(text: string, sent: string) {
  const words = sent.trimEnd();
  return text.startsWith(words) ? text.slice(words.length).trimStart() : text;
}

/** The same for a text that may have been corrected since, perhaps to a longer word: then all of it stays. */
export const withoutSent = (text: string, sent: string) =>
  /^\S/.test(text.slice(sent.trimEnd().length)) ? text : withoutLine(text, sent);
