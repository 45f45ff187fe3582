/*
 * Reads notices and changelog entries into one record shape, so that a single panel can show both.
 * `entriesQuery` caches them by kind, while `readEntries` can also be called directly to ask the
 * service.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Notice, ReleaseNote } from "@/api/records/announcements";
import { adminApi, noticesApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-content": [kind: ContentKind];
  }
}

export type ContentKind = "notices" | "changelog";

/**
 * An empty `content` falls back to `body` as well as a missing one: content "" with body "Closed"
 * gives "Closed".
 */
export const noticeToEntry = ({
  id,
  title,
  content,
  body,
  pinned,
  created_at,
}: Notice): ReleaseNote => ({
  id,
  title: title ?? "",
  content: content || body || "",
  pinned,
  created_at,
});

const readNotice = recordReader<Notice>({
  title: text,
  content: text,
  body: text,
  created_at: text,
});
const readEntry = (entry: Notice) => noticeToEntry(readNotice(entry));

/**
 * `noticeToEntry` leaves out `updated_at`, so it is put back here for changelog entries; notices
 * go without it.
 */
export const readEntries = async (kind: ContentKind): Promise<ReleaseNote[]> =>
  kind === "notices"
    ? listFrom(await noticesApi.list()).map(readEntry)
    : listFrom(await adminApi.changelog.list()).map((note) => ({
        ...readEntry(note),
        updated_at: note.updated_at,
      }));

export const entriesQuery = (kind: ContentKind) =>
  queryOptions({ queryKey: ["admin-content", kind], queryFn: () => readEntries(kind) });
