import { hash } from "./random.ts";

const span = 100_000;

/** What tells the kinds apart: the last five digits of their ids. */
const kinds: (string | undefined)[] = [];

function marked(kind: string) {
  let mark = hash(kind) % span;
  while ((kinds[mark] ?? kind) !== kind) mark = (mark + 1) % span;
  kinds[mark] = kind;
  return mark;
}

/**
 * Ids for one kind of thing: 124711, 224711, … No other kind has any of them, so that an id in the wrong place finds
 * nothing, instead of something else.
 */
export function createIds(kind: string) {
  let last = marked(kind);
  return () => {
    last += span;
    return last;
  };
}

/** The id of what belongs to that thing one to one, as a session does to its first play. */
export const idBeside = (id: number, kind: string) => id - (id % span) + marked(kind);
