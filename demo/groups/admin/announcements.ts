/*
 * Gives notices and release notes the same routes for creating, editing and deleting, registered
 * by one loop over the two paths. The handlers check for an administrator before they look
 * anything up, then change the list they got from the world in place. New entries of both kinds
 * take their ids from the same source.
 */
import type { Notice } from "@/api/records/announcements";
import { administrator, type Endpoints, refuse } from "../../call.ts";
import { announcementIds, noticesOf, releaseNotesOf } from "../../world/announcements.ts";
import { withId } from "../../world/ids.ts";
import { serverTime } from "../../world/time.ts";

const lists = { "/api/notices": noticesOf, "/api/changelog": releaseNotesOf };

/**
 * Only a text that is present and blank is refused, so an edit may send `{ title: "New" }` alone,
 * while `{ title: " " }` gets a 400.
 */
function readText(changes: Partial<Notice>) {
  const isBlank = [changes.title, changes.content].some((text) => text?.trim() === "");
  return isBlank ? refuse(400, "Title and content are needed") : changes;
}

/** Administrators write notices and release notes. Everybody reads them. */
export const endpoints: Endpoints = (app, world) => {
  for (const [path, listOf] of Object.entries(lists)) {
    const find = (id?: string) => {
      const list: Notice[] = listOf(world());
      const entry = withId(list, id) ?? refuse(404, "It is gone");
      return { list, entry };
    };

    app.post(path, async (c) => {
      administrator(c);
      // The empty defaults turn a missing text into a blank one, which `readText` refuses.
      const given = readText({ title: "", content: "", ...(await c.req.json<Partial<Notice>>()) });
      const now = serverTime(Date.now());
      const id = announcementIds(world()).next();
      // The id and times come last so that they win over fields of the same name in the body.
      const entry = { ...given, id, created_at: now, updated_at: now };
      (listOf(world()) as Notice[]).push(entry);
      return c.json(entry, 201);
    });

    app.put(`${path}/:id`, async (c) => {
      administrator(c);
      const { entry } = find(c.req.param("id"));
      const changes = readText(await c.req.json<Partial<Notice>>());
      return c.json(Object.assign(entry, changes, { updated_at: serverTime(Date.now()) }));
    });

    app.delete(`${path}/:id`, (c) => {
      administrator(c);
      const { list, entry } = find(c.req.param("id"));
      list.splice(list.indexOf(entry), 1);
      return c.json({ success: true });
    });
  }
};
