import type { CommunityEvent } from "@/api/records/events";
import { recordReader, text } from "@/lib/recordReader";

export const readEvent = recordReader<CommunityEvent>({
  title: text,
  starts_at: text,
  location_name: text,
  cover_thumb: text,
});
