import type { Context, Hono } from "hono";
import { HTTPException } from "hono/http-exception";
import { canSeeControlPanel, isAdmin } from "@/shell/access";
import type { Account } from "./world/accounts.ts";
import type { World } from "./world/world.ts";

export type Env = { Variables: { user?: Account } };
export type Call = Context<Env>;

/**
 * What each file of `groups/` exports as `endpoints`, in any order. Call `world()` in each request, since a reset
 * replaces the world.
 */
export type Endpoints = (
  app: Pick<Hono<Env>, "get" | "post" | "put" | "patch" | "delete">,
  world: () => World,
) => void;

export const refuse = (
  status: 400 | 401 | 403 | 404 | 409,
  error: string,
  code?: string,
): never => {
  throw new HTTPException(status, { res: Response.json({ error, code }, { status }) });
};

/** The signed-in account. Refuses visitors. */
export const caller = (c: Call) => c.get("user") ?? refuse(401, "Sign in first");

/** The signed-in account, for anything that others will read. Refuses whoever hasn't accepted the guidelines. */
export function writer(c: Call) {
  const user = caller(c);
  if (user.guidelines_accepted !== false) return user;
  return refuse(403, "Please agree to the Community Guidelines first", "guidelines_required");
}

/** A full administrator. */
export function administrator(c: Call) {
  const user = caller(c);
  return isAdmin(user) ? user : refuse(403, "Administrators only");
}

/** Whoever runs the venue, full administrators too. */
export function venueAdministrator(c: Call) {
  const user = caller(c);
  return canSeeControlPanel(user) ? user : refuse(403, "Venue administrators only");
}

/** The player whom the address names, for anybody who is signed in. */
export function askedPlayer(c: Call, world: World) {
  caller(c);
  return world.account(c.req.param("user")) ?? refuse(404, "No such player");
}

export const sendDrawing = (c: Call, svg: string) =>
  c.body(svg, 200, { "Content-Type": "image/svg+xml", "Cache-Control": "public, max-age=86400" });
