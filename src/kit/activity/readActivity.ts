/*
 * Reads activity entries from the service, with four fields read as text.
 */
import type { ActivityEntry } from "@/api/records/social";
import { recordReader, text } from "@/lib/recordReader";

export const readActivity = recordReader<ActivityEntry>({
  username: text,
  avatar: text,
  message: text,
  link: text,
});
