/*
 * Shows the caller's notifications and marks them as read or dismissed. The routes write straight
 * to the entries that trayOf returns, so it has to hand out the stored objects and not copies, or
 * the marks would be lost.
 */
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { serverTime } from "../world/time.ts";
import { invitationsOf, trayOf } from "../world/tray.ts";

/** The notification tray. */
export const endpoints: Endpoints = (app, world) => {
  const ownTray = (c: Call) => trayOf(world(), caller(c));
  // Searches the caller's own tray, so the id of somebody else's notification gives 404. The path
  // holds text, hence String: id 7 matches "7".
  const asked = (c: Call) =>
    ownTray(c).find(({ id }) => String(id) === c.req.param("id")) ??
    refuse(404, "No such notification");

  app.get("/api/auth/notifications", (c) => {
    const tray = ownTray(c);
    return c.json({
      notifications: tray.map(({ id, title, message, link, at, read }) => ({
        id,
        title,
        message,
        link,
        read,
        created_at: serverTime(at),
      })),
      unread_count: tray.filter(({ read }) => !read).length,
      invitation_count: invitationsOf(world()).get(caller(c)) ?? 0,
    });
  });

  app.put("/api/auth/notifications/read-all", (c) => {
    for (const notification of ownTray(c)) notification.read = true;
    return c.json({ ok: true });
  });

  app.put("/api/auth/notifications/:id/read", (c) => {
    asked(c).read = true;
    return c.json({ ok: true });
  });

  app.delete("/api/auth/notifications/:id", (c) => {
    // Sets a mark on the entry and doesn't take it out of a list.
    asked(c).dismissed = true;
    return c.json({ ok: true });
  });
};
