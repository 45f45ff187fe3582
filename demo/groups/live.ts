import { type Endpoints, refuse } from "../call.ts";
import { idBeside } from "../world/ids.ts";
import { sessionSummary, sessionsOf } from "../world/sessions.ts";

/** Live sessions with their current data. Posts about them keep the data from when they ended. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/live/sessions/:id", (c) => {
    const { plays } = world();
    const first = plays.play(idBeside(Number(c.req.param("id")), "play"));
    const session = first && sessionsOf(plays, first.player).find(([play]) => play === first);
    return session
      ? c.json({ summary: sessionSummary(session) })
      : refuse(404, "No such live session");
  });
};
