/*
 * Reads a shared list's name and its owner's username as text from a record.
 */
import type { SharedList } from "@/api/records/lists";
import { recordOf, recordReader, text } from "@/lib/recordReader";

export const readSharedList = recordReader<SharedList>({
  name: text,
  owner: recordOf(recordReader<NonNullable<SharedList["owner"]>>({ username: text })),
});
