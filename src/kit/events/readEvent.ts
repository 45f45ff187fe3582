/*
 * Builds the reader for event records, passing four fields through `text`.
 */
import type { CommunityEventSummary } from "@/api/records/events";
import { recordReader, text } from "@/lib/recordReader";

export const readEvent = recordReader<CommunityEventSummary>({
  title: text,
  starts_at: text,
  location_name: text,
  cover_thumb: text,
});
