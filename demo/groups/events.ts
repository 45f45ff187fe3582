import type { CommunityEventSummary } from "@/api/records/events";
import { caller, type Endpoints } from "../call.ts";
import { addComments, deleteComment } from "../talk.ts";
import type { Account } from "../world/accounts.ts";
import { eventsOf, type WorldEvent } from "../world/events.ts";

/** An event as listed. Covers have full addresses, so they need the service's own. */
function asListed(event: WorldEvent, viewer: Account, service: string): CommunityEventSummary {
  const own = event.rsvps.get(viewer);
  return {
    id: event.id,
    title: event.title,
    starts_at: new Date(event.starts).toISOString(),
    ends_at: new Date(event.ends).toISOString(),
    location_name: event.place,
    cover_thumb: event.cover && new URL(event.cover, service).href,
    rsvp_enabled: event.takesRsvps,
    is_cancelled: event.cancelled,
    viewer_status: own?.status ?? null,
    viewer_confirmed: !!own?.confirmed,
    going_count: [...event.rsvps.values()].filter(({ status }) => status === "going").length,
  };
}

/** The next community events, and comments on any. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/events", (c) => {
    const viewer = caller(c);
    const upcoming = eventsOf(world())
      .filter(({ ends }) => ends > Date.now())
      .sort((a, b) => a.starts - b.starts)
      .slice(0, Number(c.req.query("limit") ?? 10));
    return c.json(upcoming.map((event) => asListed(event, viewer, c.req.url)));
  });

  addComments(app, world, "/api/events", (c) => {
    const id = Number(c.req.param("id"));
    return { id, type: "event", name: "event", link: `/events/${id}`, at: 0 };
  });
  app.delete("/api/events/:id/comments/:comment", deleteComment(world));
};
