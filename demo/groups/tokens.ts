/*
 * Lists, creates and revokes the access tokens of the calling user. Each handler narrows the
 * shared store to the caller's own entries, and the secret itself appears only in the answer to
 * its creation.
 */
import { randomBytes } from "node:crypto";
import type { CreatedToken, ExternalApiToken, ExternalApiTokens } from "@/api/records/external";
import { caller, type Endpoints, refuse } from "../call.ts";
import { serverTime } from "../world/time.ts";
import { type StoredToken, tokensOf } from "../world/tokens.ts";

/**
 * Compares with undefined, so a time of 0 still counts as a time.
 */
const timeOrNull = (at: number | undefined) => (at === undefined ? null : serverTime(at));

const asToken = ({ id, name, scopes, at, usedAt, revokedAt }: StoredToken): ExternalApiToken => ({
  id,
  name,
  scopes,
  created_at: serverTime(at),
  last_used_at: timeOrNull(usedAt),
  revoked_at: timeOrNull(revokedAt),
});

/** Personal tokens for other programs. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/external/tokens", (c) => {
    const user = caller(c);
    const own = tokensOf(world()).all.filter(({ owner }) => owner === user);
    // The filter made a new array, so reversing it in place leaves the store alone.
    return c.json({ tokens: own.reverse().map(asToken) } satisfies ExternalApiTokens);
  });

  app.post("/api/external/tokens", async (c) => {
    const user = caller(c);
    const { name = "", scopes = [] } = await c.req.json<Partial<StoredToken>>();
    const stored = tokensOf(world()).add(user, { name, scopes });
    // Letters and digits only: a long press selects one word.
    const token = `tavoro_${randomBytes(20).toString("hex")}`;
    return c.json({ ...asToken(stored), token } satisfies CreatedToken, 201);
  });

  app.post("/api/external/tokens/:id/revoke", (c) => {
    const user = caller(c);
    // Someone else's token gets the same 404 as one that doesn't exist.
    const token =
      tokensOf(world()).all.find(
        ({ id, owner }) => owner === user && String(id) === c.req.param("id"),
      ) ?? refuse(404, "No such token");
    // Revoking again keeps the time of the first revocation.
    token.revokedAt ??= Date.now();
    return c.json({ ok: true });
  });
};
