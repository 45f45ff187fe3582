import { caller, type Endpoints } from "../call.ts";
import { hiddenFrom } from "../world/accounts.ts";
import { highlightsOf } from "../world/highlights.ts";

/** The best plays of the day, without those of blocked players. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/social/daily-highlights", (c) => {
    const viewer = caller(c);
    return c.json(highlightsOf(world(), hiddenFrom(viewer, world().accounts)));
  });
};
