import type { InstagramThreadList } from "@/api/records/instagram";
import { administrator, type Endpoints } from "../call.ts";
import { instagramOf } from "../world/instagram.ts";
import { serverTime } from "../world/time.ts";

/** The venue's Instagram inbox, for administrators. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/instagram/threads", (c) => {
    administrator(c);
    const threads = instagramOf(world());
    return c.json({
      threads: threads.map(({ id, name, text, unread, at }) => ({
        id,
        username: name,
        unread_count: unread,
        last_message_at: serverTime(at),
        last_message_preview: text,
      })),
      total_unread: threads.reduce((sum, { unread }) => sum + unread, 0),
    } satisfies InstagramThreadList);
  });
};
