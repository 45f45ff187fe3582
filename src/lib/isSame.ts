import { replaceEqualDeep } from "@tanstack/react-query";

/** Whether two pieces of plain data hold the same. */
export const isSame = (a: unknown, b: unknown) => replaceEqualDeep(a, b) === a;

const written = (value: unknown) =>
  JSON.parse(JSON.stringify([value], (_, part) => (typeof part === "string" ? part.trim() : part)));

/**
 * Whether two pieces of data are the same once they are stored: the service takes the blanks off the ends of texts, and
 * drafts come back from their file without what was undefined.
 */
export const isSameStored = (a: unknown, b: unknown) => isSame(written(a), written(b));

/** Whether a record holds the edits by now: what `inputOf` sends for it would change nothing. */
export const hasTaken = <Values extends object>(
  now: Values | undefined,
  edits: Partial<Values>,
  inputOf: (values: Values) => unknown,
) => !!now && isSameStored(inputOf(now), inputOf({ ...now, ...edits }));
