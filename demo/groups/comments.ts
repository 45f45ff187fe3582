import type { Endpoints } from "../call.ts";
import { pumpComment } from "../talk.ts";

/** Endpoints for all comments. `addComments` adds those for each kind of topic. */
export const endpoints: Endpoints = (app, world) => {
  app.post("/api/social/comments/:kind/:comment/pump", pumpComment(world));
};
