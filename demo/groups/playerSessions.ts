/*
 * Serves one player's live profile to a caller, looking the player up by id and refusing an
 * unknown one.
 */
import { caller, type Endpoints, refuse } from "../call.ts";
import { liveProfileOf } from "../world/broadcasts.ts";

/** The live sessions of a single player. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/live/profile/:user", (c) => {
    caller(c);
    const player = world().account(c.req.param("user")) ?? refuse(404, "Player not found");
    return c.json(liveProfileOf(world(), player));
  });
};
