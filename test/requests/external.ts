/*
 * Expected requests of externalApi.
 */
import type { Requests } from "./types";

/**
 * Revoking is a POST to the token's own path, not a DELETE, and has no body.
 */
export const externalApi: Requests = [
  ["listTokens", [], "GET /api/external/tokens"],
  [
    "createToken",
    [{ name: "Step counter", scopes: ["steps:read"] }],
    "POST /api/external/tokens",
    { body: { name: "Step counter", scopes: ["steps:read"] } },
  ],
  ["revokeToken", ["a/b"], "POST /api/external/tokens/a%2Fb/revoke"],
];
