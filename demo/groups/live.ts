import { type Endpoints, refuse } from "../call.ts";
import { idBeside } from "../world/ids.ts";
import { sessionSummary, sessionsOf } from "../world/sessions.ts";

/** What a live session knows by now; a post about it keeps what was known at its end. */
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
