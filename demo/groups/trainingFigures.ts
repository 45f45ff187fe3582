/*
 * Serves a player's training load, training population and training gap, each worked out from the
 * world at the time of the request for the player that `askedPlayer` settles on.
 */
import type { TrainingMode } from "@/api/records/training";
import { askedPlayer, type Call, type Endpoints, refuse } from "../call.ts";
import { trainingGapOf } from "../world/training/gap.ts";
import { trainingLoadOf } from "../world/training/load.ts";
import { trainingModes } from "../world/training/modes.ts";
import { trainingPopulationOf } from "../world/training/population.ts";

/** What follows from a player's plays for their training. */
export const endpoints: Endpoints = (app, world) => {
  const player = (c: Call) => askedPlayer(c, world());

  app.get("/api/piugame/training-load/:user", (c) => c.json(trainingLoadOf(world(), player(c))));

  app.get("/api/piugame/training-population/:user", (c) =>
    c.json(trainingPopulationOf(world(), player(c))),
  );

  app.get("/api/songs/analytics/training-gap/:user", (c) => {
    // The cast checks nothing at run time. The `includes` below does, so it has to stay ahead of
    // `trainingGapOf`. Without a query the mode is "overall".
    const mode = (c.req.query("mode") ?? "overall") as TrainingMode;
    if (!trainingModes.includes(mode)) return refuse(400, "No such mode");
    return c.json(trainingGapOf(world(), player(c), mode));
  });
};
