import type { B1gOneProgress } from "@/api/records/practice";
import { caller, type Endpoints } from "../call.ts";
import { practiceEventOf } from "../world/practiceEvent.ts";

/** Practice for a speed tournament. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/v1a-voz/summary", (c) => {
    const bests = world().plays.bests(caller(c).id);
    const { event, tournaments } = practiceEventOf(world());
    return c.json({
      event,
      tournaments: tournaments.map(({ key, name, charts }) => ({
        key,
        name,
        summary: { charts: charts.length, played: charts.filter(({ id }) => bests.has(id)).length },
      })),
    } satisfies B1gOneProgress);
  });
};
