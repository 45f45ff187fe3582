/*
 * Defines the query that fetches the notices for the board and passes each through a reader for
 * its title and its date.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Notice } from "@/api/records/announcements";
import { noticesApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    notices: [];
  }
}

const readNotice = recordReader<Notice>({ title: text, created_at: text });

export const noticesQuery = queryOptions({
  queryKey: ["notices"],
  queryFn: async () => listFrom(await noticesApi.list()).map(readNotice),
});
