/*
 * Removes the caller's account once they have repeated their password. A wrong or missing one ends
 * in a 400 before leave changes anything.
 */
import { caller, type Endpoints, refuse } from "../call.ts";
import { leave } from "../world/deletion.ts";

/** Deletes the user's own account. */
export const endpoints: Endpoints = (app, world) => {
  app.delete("/api/auth/me", async (c) => {
    const user = caller(c);
    const { password } = await c.req.json<{ password?: string }>();
    if (password !== user.password) return refuse(400, "That password is not right.");
    leave(world(), user);
    return c.json({ ok: true });
  });
};
