/*
 * Describes the query for one player's activity and reads each item of the answer.
 */
import { queryOptions } from "@tanstack/react-query";
import type { ProfileActivityItem } from "@/api/records/profile";
import { authApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  // Merged into the shared interface, which gives this key its typed parts.
  interface QueryKeys {
    "user-activity": [player: string, viewer: string];
  }
}

const readItem = recordReader<ProfileActivityItem>({ type: text, category: text, message: text });

/** What a player has been doing lately, as the viewer may see it. */
export const userActivityQuery = (player: string, viewer = "") =>
  queryOptions({
    queryKey: ["user-activity", player, viewer],
    // The viewer isn't passed on; it only keeps the cached answers of different viewers apart.
    queryFn: async () => listFrom(await authApi.getUserActivity(player)).map(readItem),
  });
