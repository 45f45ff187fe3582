import { type Id, isSameId } from "@/api/address";
import { hash } from "./random.ts";

const span = 100_000;

/** The last five digits of an id are the index of its kind. */
const kinds: (string | undefined)[] = [];

function marked(kind: string) {
  let mark = hash(kind) % span;
  while ((kinds[mark] ?? kind) !== kind) mark = (mark + 1) % span;
  kinds[mark] = kind;
  return mark;
}

/**
 * Ids for one kind of thing: 124711, 224711, … They are unique across all kinds, so that an id of the wrong kind finds
 * nothing instead of something else.
 */
export function createIds(kind: string) {
  let last = marked(kind);
  return () => {
    last += span;
    return last;
  };
}

/** The id of something that belongs to another thing one to one, such as a session to its first play. */
export const idBeside = (id: number, kind: string) => id - (id % span) + marked(kind);

/** The one that an address or a body names. */
export const withId = <T extends { id?: Id }>(list: readonly T[], id: unknown) =>
  list.find((each) => isSameId(each.id, id as Id));
