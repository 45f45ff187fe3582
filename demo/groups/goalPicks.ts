/*
 * Hands out goal picks for the caller and stores the caller's feedback on a chart. The query goes
 * to goalPicks unchanged.
 */
import type { ChartFeedback } from "@/api/records/goalPicks";
import { caller, type Endpoints, refuse } from "../call.ts";
import { feedbackOf, goalPicks } from "../world/goalPicks.ts";

/** What to play next, and what players think of it. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs/recommendations/goals", (c) =>
    c.json(goalPicks(world(), caller(c), c.req.query())),
  );

  app.put("/api/songs/chart/:id/feedback", async (c) => {
    const player = caller(c);
    const chart = world().songs.chart(c.req.param("id")) ?? refuse(404, "No such chart");
    const { passability_rating, note } = await c.req.json<ChartFeedback>();
    // Null is accepted as no rating. Anything else must be a whole number from 1 to 5, so 0, 2.5
    // and a missing field are refused.
    if (passability_rating !== null && ![1, 2, 3, 4, 5].includes(passability_rating)) {
      return refuse(400, "A read goes from 1 to 5");
    }
    const feedback: ChartFeedback = { passability_rating, note };
    feedbackOf(world()).set(player, chart, feedback);
    return c.json({ feedback });
  });
};
