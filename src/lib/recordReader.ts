import { asRecord, recordsIn } from "./records";

type ReadField = (value: unknown) => unknown;

/** Turns numbers into text. */
export const text: ReadField = (value) =>
  typeof value === "number" ? String(value) : typeof value === "string" ? value : undefined;

const plain: ReadField = (value) => (typeof value === "object" && value ? undefined : value);

/** For lists that have a reader of their own. */
export const untouched: ReadField = (value) => value;

/** A list of texts. What is no list counts as missing, which may mean something else than an empty one. */
export const texts: ReadField = (value) =>
  Array.isArray(value) ? value.filter((each) => typeof each === "string") : undefined;

export const recordOf =
  <T extends object>(read: (record: T) => T): ReadField =>
  (value) => {
    const record = asRecord(value as T);
    return record && read(record);
  };

export const listOf =
  <T extends object>(read: (record: T) => T): ReadField =>
  (value) =>
    recordsIn(value as T[]).map(read);

/**
 * Makes records safe to render: an object in place of a name would take the page down. `fields` tells how to read
 * texts, records and lists; every other field keeps plain values only.
 */
export function recordReader<T extends object>(fields: { [Name in keyof T]?: ReadField }) {
  const readers = new Map<string, ReadField>(Object.entries(fields) as [string, ReadField][]);
  return (record: T) => {
    // Answers hold thousands of records, and entries would take ten times as long.
    const clean: Record<string, unknown> = {};
    for (const name of Object.keys(record)) {
      clean[name] = (readers.get(name) ?? plain)(record[name as keyof T]);
    }
    return clean as T;
  };
}

const readPlain = recordReader({});

/** A record without the fields that hold a record or a list. A clean one isn't copied: there are thousands of charts. */
export const plainRecord = <T extends object>(record: T) =>
  Object.values(record).some((value) => plain(value) !== value) ? (readPlain(record) as T) : record;
