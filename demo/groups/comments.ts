import type { Endpoints } from "../call.ts";
import { pumpComment } from "../talk.ts";

/** What holds for comments on anything. Each kind of thing has its own in its own group. */
export const endpoints: Endpoints = (app, world) => {
  app.post("/api/social/comments/:kind/:comment/pump", pumpComment(world));
};
