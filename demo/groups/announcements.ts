/*
 * Serves the home page's slides, notices and release notes, read from the world at each request.
 */
import type { Endpoints } from "../call.ts";
import { inOrder, noticesOf, releaseNotesOf, slidesFor } from "../world/announcements.ts";

/** What administrators tell everybody on the home page. */
export const endpoints: Endpoints = (app, world) => {
  // Slides that are switched off are left out here.
  app.get("/api/hero", (c) => c.json(slidesFor(world(), c.req.url).filter(({ active }) => active)));

  app.get("/api/notices", (c) => c.json(inOrder(noticesOf(world()))));
  app.get("/api/changelog", (c) => c.json(inOrder(releaseNotesOf(world()))));
};
