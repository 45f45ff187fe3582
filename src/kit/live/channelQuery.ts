/*
 * Defines the query that fetches and caches the status of the player's linked video channel. The
 * answer is first taken as a record, then its four named fields are read as text.
 */
import { queryOptions } from "@tanstack/react-query";
import type { YoutubeStatus } from "@/api/records/youtube";
import { youtubeApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

/**
 * Adds the key to the app's typed ones; nothing follows its name.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "youtube-status": [];
  }
}

const readStatus = recordReader<YoutubeStatus>({
  channel_title: text,
  channel_thumbnail_url: text,
  updated_at: text,
  last_error: text,
});

/** The player's linked video channel. */
export const channelQuery = queryOptions({
  queryKey: ["youtube-status"],
  queryFn: async () => readStatus(recordFrom(await youtubeApi.status())),
});
