/*
 * Answers with the bytes of a stored file under its own content type, or with 404 for an unknown
 * id.
 */
import type { Endpoints } from "../call.ts";
import { filesOf } from "../world/files.ts";

/** Uploaded files. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/files/:id", async (c) => {
    const file = filesOf(world()).all.get(c.req.param("id"));
    if (!file) return c.notFound();
    return c.body(await file.arrayBuffer(), 200, { "Content-Type": file.type });
  });
};
