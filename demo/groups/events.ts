import type { Endpoints } from "../call.ts";
import { addComments, deleteComment } from "../talk.ts";

/** Only comments on events so far. */
export const endpoints: Endpoints = (app, world) => {
  addComments(app, world, "/api/events", (c) => {
    const id = Number(c.req.param("id"));
    return { id, type: "event", name: "event", link: `/events/${id}`, at: 0 };
  });
  app.delete("/api/events/:id/comments/:comment", deleteComment(world));
};
